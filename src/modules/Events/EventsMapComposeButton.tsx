/*
 * Offers the two compose actions, for events and for tracks, behind one button, which rises by the
 * height from `useCarouselHeight` while cards are shown and otherwise stays at 0.
 */
import { TrackComposeButton } from '@/modules/Tracking/TrackComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';
import { EventComposeButton } from './EventComposeButton';
import { useCarouselHeight } from './EventsMap/EventCarousel';

/** The floating button on the events map. */
export function EventsMapComposeButton({ areCardsShown }: { areCardsShown: boolean }) {
  const height = useCarouselHeight();
  return (
    <MultiActionButton raisedBy={areCardsShown ? height : 0}>
      <EventComposeButton />
      <TrackComposeButton />
    </MultiActionButton>
  );
}
