/*
 * Draws a loaded event as one scrolling page, from the pictures down to the organiser. Two
 * conditions, whether the rider owns the event and whether it is open, decide which buttons
 * appear, and the menu gets them too. The buttons on the page and the action that may come with
 * the route end in the same two functions: one opens the reservation menu, the other navigates to
 * the invitation screen. Scrolling feeds back into the header, which shows the title once the
 * picture is out of view.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { OnEventNavigateActions, SignedInRoutes } from '@/model/routes';
import { MoreButton } from '@/shared/components/MoreButton';
import { MediaGallery } from '@/shared/media/MediaGallery';
import { BackButton } from '@/shared/navigation/BackButton';
import { PictureHeader, usePictureScroll } from '@/shared/navigation/PictureHeader';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Label, Title2 } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import { UnsentPictures } from '../form/UnsentPictures';
import { useIsOpen } from '../isOpen';
import { RsvpButton } from '../RsvpButton';
import { ShareButton } from '../ShareButton';
import { defaultClubBanner } from '../useEventImage';
import { EventCounts } from './EventCounts';
import { EventPlace } from './EventPlace';
import { EventTimes } from './EventTimes';
import { Organiser } from './Organiser';
import { useEventMenu } from './useEventMenu';
import { useReservation } from './useReservation';

interface EventPageProps {
  event: Event;
  /** What to open together with the page. */
  action?: OnEventNavigateActions;
}

export function EventPage({ event, action }: EventPageProps) {
  const navigation = useNavigation();
  const isMine = useIsMyProfile(event.ownerId);
  const isOpen = useIsOpen(event);
  // Organisers can't respond to their own event, and nobody can respond to one that isn't open.
  const canReserve = isOpen && !isMine;
  const { bottom } = useSafeAreaInsets();
  const openReservationMenu = useReservation(event);
  const [openMenu, hasMenu] = useEventMenu(event, { isMine, isOpen });
  const [isPictureScrolledAway, setPictureScrolledAway] = useState(false);
  const breadth = useWindowBreadth();
  // The pictures have a ratio of 3:2, so a window 390 wide gives a height of 260. The gallery and
  // the scroll handler must get the same height, or the title would appear too early or too late.
  const pictureHeight = (breadth * 2) / 3;
  const onScroll = usePictureScroll(pictureHeight, setPictureScrolledAway);
  const invite = () => navigation.navigate(SignedInRoutes.EventInviteUser, { event });

  // An effect event reads the values of the latest render without being a dependency of the effect
  // that calls it. The conditions are the same as for the two buttons below, so an action can't
  // open what the page itself wouldn't offer.
  const handleAction = useEffectEvent(() => {
    if (action === OnEventNavigateActions.rsvpActionSheeet && canReserve) openReservationMenu();
    if (action === OnEventNavigateActions.shareActionSheet && isOpen) invite();
  });
  // Runs on mount only, so the menu doesn't open again when the event changes, for example after
  // the rider has responded. An action that isn't allowed at that moment is dropped, even if the
  // event opens later.
  useEffect(() => handleAction(), []);

  const { id, title, description, mediaGallery, localMedia } = event;
  return (
    <>
      <PictureHeader
        title={isPictureScrolledAway ? title : undefined}
        left={<BackButton />}
        right={hasMenu && <MoreButton onPress={openMenu} />}
      />
      <ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingBottom: spacing(3) + bottom }}
      >
        <MediaGallery
          // Shows the uploaded pictures, also while new ones are being processed.
          mediaGallery={{ media: mediaGallery?.media ?? [] }}
          localMedia={localMedia}
          defaultImage={defaultClubBanner}
          width={breadth}
          height={pictureHeight}
          resourceId={id}
          resourceType="event"
          hasCounter={false}
        />
        <UnsentPictures event={event} />
        <Texts>
          <Title2 role="heading">{title}</Title2>
          {event.status === EventStatus.CANCELLED && (
            <Cancelled>{I18n.t('client.events.pastEvents.cancelledLbl')}</Cancelled>
          )}
          {description ? <TextBlockWithShowMore text={description} numberOfLines={5} /> : null}
          <EventTimes event={event} />
          {/* The location is optional. */}
          {event.location && <EventPlace place={event.location} />}
          {canReserve && <RsvpButton value={event.rsvpStatus} onPress={openReservationMenu} />}
          {isOpen && <ShareButton onPress={invite} />}
        </Texts>
        <EventCounts event={event} />
        <Organiser event={event} isMine={isMine} />
      </ScrollView>
    </>
  );
}

/**
 * The gap lies only between children that are drawn, so an absent description or location leaves
 * no hole.
 */
const Texts = styled(View)({ gap: spacing(2), paddingHorizontal: spacing(2), paddingTop: spacing(1) });
/**
 * The gap of the parent does the spacing, so the label adds no margin of its own.
 */
const Cancelled = styled(Label)((theme) => ({
  marginBottom: 0,
  textTransform: 'uppercase',
  color: theme.textButtonInline,
}));
