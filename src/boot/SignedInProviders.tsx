/*
 * Surrounds the signed-in tree with the contexts it reads: blocked profiles, unread counts, the
 * monitor and the feed selection. Background components are mounted next to the providers or
 * inside them, depending on the context they sit under, and the children come innermost, so they
 * can read every one of these contexts. While mounted, it also listens for outdated commands and
 * hands each one, with the store, to a handler that is loaded on demand.
 */
import { type ReactNode, useEffect } from 'react';
import { onOutdated } from '@/api/reportFailedAction';
import { logger } from '@/core/logger';
import { UnreadMessagesCountProvider } from '@/modules/Chat/UnreadMessagesCountProvider';
import { FeedSelectionProvider } from '@/modules/Feed/FeedSelectionProvider';
import { UnreadNotificationsCountProvider } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { lazyLoad } from '@/platform/lazyLoad';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { MonitorProvider } from '@/shared/monitor/MonitorProvider';
import { BlockedProfilesProvider } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useAppStore } from '@/store/hooks';
import { BadgeCount } from './BadgeCount';
import { ChannelListener } from './ChannelListener';
import { SessionWatcher } from './SessionWatcher';
import { UserProperties } from './UserProperties';

/** Seldom needed, so it doesn't delay the first screen. */
const loadRefresh = lazyLoad(() => import('./refreshRefused'));

/** Providers and background tasks that run only while a rider is signed in. */
export function SignedInProviders({ children }: { children: ReactNode }) {
  const store = useAppStore();
  // The effect returns what onOutdated returns, and React runs that as the cleanup, so listening
  // ends when the rider signs out and this unmounts.
  useEffect(
    () =>
      onOutdated((command) => {
        // A failed import and a failed refreshRefused both end in the same catch, so neither
        // becomes an unhandled rejection.
        loadRefresh()
          .then(({ refreshRefused }) => refreshRefused(store, command))
          .catch(logger.info);
      }),
    [store],
  );

  // Each background component has its own boundary, so an error while one renders does not take
  // down its siblings or the children.
  return (
    <>
      <LocalErrorBoundary>
        <UserProperties />
      </LocalErrorBoundary>
      <LocalErrorBoundary>
        <SessionWatcher />
      </LocalErrorBoundary>
      <LocalErrorBoundary>
        <ChannelListener />
      </LocalErrorBoundary>
      <BlockedProfilesProvider>
        <UnreadNotificationsCountProvider>
          <UnreadMessagesCountProvider>
            <LocalErrorBoundary>
              <BadgeCount />
            </LocalErrorBoundary>
            <MonitorProvider>
              <FeedSelectionProvider>{children}</FeedSelectionProvider>
            </MonitorProvider>
          </UnreadMessagesCountProvider>
        </UnreadNotificationsCountProvider>
      </BlockedProfilesProvider>
    </>
  );
}
