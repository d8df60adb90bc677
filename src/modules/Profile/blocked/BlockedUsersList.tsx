import { I18n } from '@/localization';
import { holdTouches } from '@/platform/arrival';
import { RowList } from '@/platform/RowList';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { TextButton } from '@/shared/components/buttons';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { EmptyList, Waiting } from '@/shared/lists/listStates';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { withName } from '@/shared/utilities/names';

const texts = 'client.moreTab.settingsScreen.blockedProfiles';

/** Whom the rider has blocked. */
export function BlockedUsersList() {
  const { isLoading, youBlocked } = useBlockedProfilesContext();
  return (
    <ThemedBackground>
      {youBlocked.length === 0 ? (
        isLoading ? (
          <Waiting />
        ) : (
          <EmptyList text={I18n.t(`${texts}.emptyMessage`)} />
        )
      ) : (
        <RowList
          data={youBlocked}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item: { _id, username, avatarUrl = '' } }) => (
            <UserListItem
              user={{ userId: _id, userName: username, avatar: avatarUrl }}
              action={<UnblockButton profileId={_id} username={username} />}
            />
          )}
        />
      )}
    </ThemedBackground>
  );
}

function UnblockButton({ profileId, username }: { profileId: string; username: string }) {
  const { unblock } = useBlockedProfilesContext();
  const title = I18n.t(`${texts}.unblockAction`);
  return (
    <TextButton
      size="sm"
      title={title}
      accessibilityLabel={withName(title, username)}
      viewStyles={{ paddingRight: 0 }}
      onPress={() => {
        void unblock(profileId);
        // The next row moves up to where the finger is.
        holdTouches();
      }}
    />
  );
}
