/*
 * Carries out a manager's choice for one rider in a club list. The options become entries of an
 * action sheet, and memberActions supplies the label, the command and the success text for each.
 * While a command is under way a spinner takes the place of the button, so the menu cannot be
 * opened for a second one.
 */
import { I18n } from '@/localization';
import type { Club, ClubEntry } from '@/model/records';
import { usePendingClubCommand } from '@/shared/clubs/pendingClubCommands';
import { MoreButton } from '@/shared/components/MoreButton';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { withName } from '@/shared/utilities/names';
import { clubUserOf } from '../commands';
import { memberActions, type UserContextOptions } from './memberActions';

const texts = 'client.clubs.clubManageMembers';

interface UserContextProps {
  options: readonly UserContextOptions[];
  user: ClubEntry;
  club: Club;
}

/** The menu in a rider's row with what a manager can do. */
export function UserContext({ options, user, club }: UserContextProps) {
  const me = useMyProfile();
  // Shows a change that is still being sent, even after the screen was closed and opened again.
  const pendingCommand = usePendingClubCommand(club._id, user.userId);
  const notificationBar = useNotificationBar();
  // The success message waits for send to finish, so a rejected command does not show it.
  const [run, isBusy] = useAsyncTask(async (option: UserContextOptions) => {
    const { send, success } = memberActions[option];
    await send(user, club, clubUserOf(me));
    notificationBar.success(I18n.t(`${texts}.${success}`));
  });
  // The test for isDestructive looks for the key and not its value: an action with isDestructive
  // set to false would still be marked, so leave the key out for harmless actions.
  const [open, hasOptions] = useDynamicActionSheet({
    options: options.map((option) => ({
      display: I18n.t(`${texts}.userContextMenu.${memberActions[option].label}`),
      handler: () => void run(option),
      isDestructive: 'isDestructive' in memberActions[option],
    })),
  });
  // This return has to stay below the hooks, which must run in the same order on each render. It
  // also comes before the spinner, so a rider without options shows nothing even while a command
  // is pending.
  if (!hasOptions) return null;
  // isBusy covers a command started from this row, and pendingCommand one that outlived an earlier
  // row.
  if (isBusy || pendingCommand) return <ThemedActivityIndicator style={{ width: 58 }} />;
  return (
    <MoreButton
      accessibilityLabel={withName(I18n.t('client.newsFeedTab.postButtons.options'), user.userName)}
      onPress={open}
    />
  );
}
