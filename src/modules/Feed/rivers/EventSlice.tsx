/*
 * Draws one event of the river as an enlarged card, with a row of friends and a row of buttons
 * that the configuration can each turn off. What the card shows comes from the chosen copy of the
 * event, while the friends and the id for navigation come from the river's item. The buttons save
 * nothing here: they open the event's page and pass along the action that was pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { OnEventNavigateActions, SignedInRoutes } from '@/model/routes';
import { EventCondensed } from '@/modules/Events/EventCondensed';
import { useIsOpen } from '@/modules/Events/isOpen';
import { RsvpButton } from '@/modules/Events/RsvpButton';
import { ShareButton } from '@/modules/Events/ShareButton';
import { StackedAvatars } from '@/modules/Posts/likes/StackedAvatars';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { quantify } from '@/shared/utilities/names';
import { getEvent } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import type { RiverEvent } from './sortPriority';

/** An event in the river. It prefers the store's copy, which has the rider's latest RSVP. */
export const EventSlice = memo(function EventSlice({ item }: { item: RiverEvent }) {
  const { EVENT_RIVER_SHOW_FRIENDS, EVENT_RIVER_RSVP_BUTTONS } = useConfig();
  const navigation = useNavigation();
  const stored = useAppSelector((state) => getEvent(state, item.id));
  // The selector's result for an event that the store doesn't hold has no id, so the id is tested,
  // not the object.
  const event = stored.id === undefined ? item : stored;
  const isOpen = useIsOpen(event);
  const isMine = useIsMyProfile(event.ownerId);
  // Empty entries are dropped before counting, so that the label agrees with the avatars: two
  // friends and one empty entry give 2. Without supports the list is empty and the row is left
  // out.
  const friends = (item.supports ?? []).flatMap((friend) =>
    friend ? { _id: friend.id, profilePhotoUrl: friend.snippet?.image } : [],
  );
  // Returns a handler instead of navigating at once, so it can be called while rendering.
  const open = (action: OnEventNavigateActions) => () =>
    navigation.navigate(SignedInRoutes.EventDetails, { eventId: item.id, origin: 'EventRiver', action });

  // RIVER_SCALE is declared below this component. That works because it is read during rendering,
  // after the whole module has run.
  return (
    <View>
      <EventCondensed
        event={event}
        isSelected
        contextIcon
        scale={RIVER_SCALE}
        onPress={() =>
          Analytics.logEvent(Prefixes.AD_RIVER).press().sendWithParameters({ type: 'Event', id: item.id })
        }
      />
      {EVENT_RIVER_SHOW_FRIENDS && friends.length > 0 && (
        <Line>
          <StackedAvatars profileRefs={friends} label={quantify('RSVP', friends.length)} />
        </Line>
      )}
      {/* The same buttons as on the event's page, which they open. */}
      {EVENT_RIVER_RSVP_BUTTONS && isOpen && (
        <Line>
          {!isMine && (
            <RsvpButton
              size="sm"
              value={event.rsvpStatus}
              onPress={open(OnEventNavigateActions.rsvpActionSheeet)}
            />
          )}
          <ShareButton size="sm" onPress={open(OnEventNavigateActions.shareActionSheet)} />
        </Line>
      )}
    </View>
  );
});

/** How much larger the cards are than those on the map. */
export const RIVER_SCALE = 1.4;

const Line = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  gap: spacing(1),
  marginTop: spacing(1),
});
