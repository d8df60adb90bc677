import type { ReactNode } from 'react';
import { UnreadMessagesCountProvider } from '@/modules/Chat/UnreadMessagesCountProvider';
import { FeedSelectionProvider } from '@/modules/Feed/FeedSelectionProvider';
import { UnreadNotificationsCountProvider } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { MonitorProvider } from '@/shared/monitor/MonitorProvider';
import { BlockedProfilesProvider } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { BadgeCount } from './BadgeCount';
import { ChannelListener } from './ChannelListener';
import { SessionWatcher } from './SessionWatcher';
import { UserProperties } from './UserProperties';

/** Providers and background tasks that run only while a rider is signed in. */
export function SignedInProviders({ children }: { children: ReactNode }) {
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
