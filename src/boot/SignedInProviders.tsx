import { type ReactNode, useEffect } from 'react';
import { onOutdated } from '@/api/reportFailedAction';
import { UnreadMessagesCountProvider } from '@/modules/Chat/UnreadMessagesCountProvider';
import { FeedSelectionProvider } from '@/modules/Feed/FeedSelectionProvider';
import { UnreadNotificationsCountProvider } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { MonitorProvider } from '@/shared/monitor/MonitorProvider';
import { BlockedProfilesProvider } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useAppStore } from '@/store/hooks';
import { BadgeCount } from './BadgeCount';
import { ChannelListener } from './ChannelListener';
import { refreshRefused } from './refreshRefused';
import { SessionWatcher } from './SessionWatcher';
import { UserProperties } from './UserProperties';

/** Providers and background tasks that run only while a rider is signed in. */
export function SignedInProviders({ children }: { children: ReactNode }) {
  const store = useAppStore();
  useEffect(() => onOutdated((command) => void refreshRefused(store, command)), [store]);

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
