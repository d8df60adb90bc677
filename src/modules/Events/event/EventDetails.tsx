import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { Waiting } from '@/shared/lists/listStates';
import { PictureHeader } from '@/shared/navigation/PictureHeader';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { useFetchEvent } from '../useFetchEvent';
import { EventPage } from './EventPage';
import { WayBack } from './WayBack';

/** One event: when and where, who comes, and what the rider answers. */
export function EventDetails({ route }: NativeStackScreenProps<SignedInParams, 'EventDetails' | 'Event'>) {
  const { eventId, origin, action } = route.params;
  const { event, loading, error, fetch } = useFetchEvent(eventId);
  // The page may come while the rider still taps: its answers lie where the cards of events are.
  useDoubleTapGuard(event.id);
  // Whoever blocks the organiser by a report comes back to this screen.
  const isBlocked = useIsBlocked(event.id && event.ownerId);

  // The two are counted apart: where riders come from, and what they look at.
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
      {event.id !== undefined && !isBlocked ? (
        <EventPage event={event} action={action} onReload={fetch} />
      ) : (
        <>
          <PictureHeader left={<WayBack />} />
          {isBlocked ? (
            <NotFoundBanner
              message={I18n.t('client.components.responseErrors.404', { domain: DomainObjects.Event })}
            />
          ) : loading ? (
            <Waiting />
          ) : (
            <ResponseError domain={DomainObjects.Event} error={error} onReload={fetch} />
          )}
        </>
      )}
    </ThemedBackground>
  );
}
