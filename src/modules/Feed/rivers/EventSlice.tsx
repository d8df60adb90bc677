import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { OnEventNavigateActions, SignedInRoutes } from '@/model/routes';
import { EventCondensed, useCardHeight, WIDTH } from '@/modules/Events/EventCondensed';
import { RsvpButton, ShareButton } from '@/modules/Events/eventButtons';
import { StackedAvatars } from '@/modules/Posts/likes/StackedAvatars';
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
  const scale = useScale();
  const stored = useAppSelector((state) => getEvent(state, item.id));
  const event = stored.id === undefined ? item : stored;
  const friends = (item.supports ?? []).flatMap((friend) =>
    friend ? { _id: friend.id, profilePhotoUrl: friend.snippet?.image } : [],
  );
  const open = (action: OnEventNavigateActions) => () =>
    navigation.navigate(SignedInRoutes.EventDetails, { eventId: item.id, origin: 'EventRiver', action });

  return (
    <Slice>
      <EventCondensed
        event={event}
        isSelected
        scale={scale}
        onPress={() =>
          Analytics.logEvent(Prefixes.AD_RIVER).press().sendWithParameters({ type: 'Event', id: item.id })
        }
      />
      {EVENT_RIVER_SHOW_FRIENDS && friends.length > 0 && (
        <Line>
          <StackedAvatars profileRefs={friends} label={quantify('RSVP', friends.length)} />
        </Line>
      )}
      {EVENT_RIVER_RSVP_BUTTONS && (
        <Line>
          <RsvpButton
            size="sm"
            value={event.rsvpStatus}
            onPress={open(OnEventNavigateActions.rsvpActionSheeet)}
          />
          <ShareButton size="sm" onPress={open(OnEventNavigateActions.shareActionSheet)} />
        </Line>
      )}
    </Slice>
  );
});

/** As large as possible while the next event stays partly visible. */
const useScale = () => Math.min(1.4, (useWindowDimensions().width - spacing(6)) / WIDTH);

/** The size of an event's card. */
export function useCardSize() {
  const scale = useScale();
  return { width: scale * WIDTH - spacing(1), height: scale * useCardHeight() };
}

// The card has a left margin of its own.
const Slice = styled(View)({ marginLeft: -spacing(1) });
const Line = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  gap: spacing(1),
  marginLeft: spacing(1),
  marginTop: spacing(1),
});
