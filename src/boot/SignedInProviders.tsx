import type { ReactNode } from 'react';
import { UnreadMessagesCountProvider } from '@/modules/Chat/UnreadMessagesCountProvider';
import { TooltipStateProvider } from '@/modules/Consumables/TooltipStateProvider';
import { FeedSelectionProvider } from '@/modules/Feed/FeedSelectionProvider';
import { UnreadNotificationsCountProvider } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { Optional } from '@/shared/components/Optional';
import { MonitorProvider } from '@/shared/monitor/MonitorProvider';
import { BlockedProfilesProvider } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { BadgeCount } from './BadgeCount';
import { ChannelListener } from './ChannelListener';
import { SessionWatcher } from './SessionWatcher';
import { UserProperties } from './UserProperties';

/** Providers and background tasks that run only while a rider is signed in. */
export function SignedInProviders({ children }: { children: ReactNode }) {
  return (
    <TooltipStateProvider>
      <Optional>
        <UserProperties />
      </Optional>
      <Optional>
        <SessionWatcher />
      </Optional>
      <Optional>
        <ChannelListener />
      </Optional>
      <BlockedProfilesProvider>
        <UnreadNotificationsCountProvider>
          <UnreadMessagesCountProvider>
            <Optional>
              <BadgeCount />
            </Optional>
            <MonitorProvider>
              <FeedSelectionProvider>{children}</FeedSelectionProvider>
            </MonitorProvider>
          </UnreadMessagesCountProvider>
        </UnreadNotificationsCountProvider>
      </BlockedProfilesProvider>
    </TooltipStateProvider>
  );
}
