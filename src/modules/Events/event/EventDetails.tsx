import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { DomainObjects } from '@/model/entities';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { BackButton } from '@/shared/navigation/BackButton';
import { PictureHeader } from '@/shared/navigation/PictureHeader';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { useFetchEvent } from '../useFetchEvent';
import { EventNotFound } from './EventNotFound';
import { EventPage } from './EventPage';

/** The screen of one event. It handles loading and errors. */
export function EventDetails({ route }: NativeStackScreenProps<SignedInParams, 'EventDetails' | 'Event'>) {
  const { eventId, origin, action } = route.params;
  const { event, loading, error, fetch } = useFetchEvent(eventId);
  // The page's buttons appear where the event's card was: a second tap must not hit them.
  useDoubleTapGuard(event.id);
  // The rider may have blocked the organiser in the report screen and come back here.
  const isBlocked = useIsBlocked(event.id && event.ownerId);
  const isGone = isBlocked || event.isDeleted;

  // Two separate analytics events: where the rider came from, and which event they view.
  useEffect(() => {
    const view = Analytics.logEvent(Prefixes.EVENT).view();
    if (origin) view.sendWithParameters({ origin });
    else view.send();
  }, [origin]);
  useEffect(() => {
    Analytics.logEvent(Prefixes.EVENT).view().sendWithParameters({ eventId, userId: getCurrentUserId() });
  }, [eventId]);

  return (
    <ThemedBackground>
      {event.id !== undefined && !isGone ? (
        <EventPage event={event} action={action} />
      ) : (
        <>
          <PictureHeader left={<BackButton />} />
          {isGone ? (
            <EventNotFound />
          ) : loading ? (
            <CenteredSpinner />
          ) : (
            <ResponseError domain={DomainObjects.Event} error={error} onReload={fetch} />
          )}
        </>
      )}
    </ThemedBackground>
  );
}
