/*
 * Shows the riders whom the user has blocked, each with a button that unblocks them. Rows, loading
 * state and failure all come from the blocked profiles context, and `useListStates` turns them
 * into what the list shows when it has no rows. The button takes `unblock` from the same context,
 * so the list keeps no copy of the riders.
 */
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { VirtualList } from '@/platform/VirtualList';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { contentStyle, useListStates } from '@/shared/lists/listStates';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { RiderRowButton } from '@/shared/profile/RiderRowButton';

const texts = 'client.moreTab.settingsScreen.blockedProfiles';

/** The riders whom the user has blocked. */
export function BlockedUsersList() {
  // The context may leave out `isLoading`, which then counts as not loading.
  const { isLoading = false, failure, youBlocked } = useBlockedProfilesContext();
  const states = useListStates({
    hasRows: youBlocked.length > 0,
    isLoading,
    error: failure?.error,
    // Reloading belongs to the failure, so without one this does nothing.
    onLoad: () => failure?.reload(),
    empty: <EmptyList text={I18n.t(`${texts}.emptyMessage`)} />,
  });
  return (
    <ThemedBackground>
      <VirtualList
        data={youBlocked}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item: { _id, username, avatarUrl = '' } }) => (
          <UserListItem
            user={{ userId: _id, userName: username, avatar: avatarUrl }}
            action={<UnblockButton profileId={_id} username={username} />}
          />
        )}
        contentContainerStyle={contentStyle(youBlocked.length > 0)}
        {...states}
      />
    </ThemedBackground>
  );
}

function UnblockButton({ profileId, username }: { profileId: string; username: string }) {
  const { unblock } = useBlockedProfilesContext();
  return (
    <RiderRowButton
      title={I18n.t(`${texts}.unblockAction`)}
      username={username}
      onPress={() => {
        // The answer is not awaited, so the guard below is set during the same press and not after
        // the request.
        void unblock(profileId);
        // The next row moves under the finger: a double tap would unblock that rider as well.
        blockDoubleTap();
      }}
    />
  );
}
