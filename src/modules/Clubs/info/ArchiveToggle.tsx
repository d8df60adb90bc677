import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Club } from '@/model/records';
import { usePendingClubCommand } from '@/shared/clubs/pendingClubCommands';
import { LineWithLeftMargin } from '@/shared/components/lines';
import { MenuRow } from '@/shared/components/MenuRow';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useSendOnce } from '@/shared/hooks/useSendOnce';
import { Icon } from '@/shared/icons/Icon';
import { confirm } from '@/shared/modals/confirm';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useAppStore } from '@/store/hooks';
import { gracePeriod } from '@/store/optimisticUpdate';
import { archive, unarchive } from '../commands';

/** How long the command is delayed after the rider confirms. If the application ends sooner, it is sent at once. */
const GRACE_PERIOD_MS = 3_000;

/** Archives the club, or unarchives it. */
export function ArchiveToggle({ club }: { club: Club }) {
  const store = useAppStore();
  const profileId = useMyProfileId();
  const { error: warningColor } = useTheme();
  const notificationBar = useNotificationBar();
  // Still shows the progress when the rider leaves this screen and comes back.
  const [runOnce, isStillChanging] = useSendOnce(`archive:${club._id}`, () => {});
  // The database shows the change a little after the server's response.
  const isPending = usePendingClubCommand(club._id) !== undefined;
  const texts = I18n.t(
    `client.clubs.clubSettingsScreen.clubAlert.${club.archived ? 'unarchive' : 'archive'}`,
  );

  const [change, isChanging] = useAsyncTask(
    () =>
      runOnce(async () => {
        await gracePeriod(store, GRACE_PERIOD_MS);
        await (club.archived ? unarchive : archive)(club, profileId);
        notificationBar.success(texts.successMessage);
      }),
    texts.errorMessage,
  );
  const isWaiting = isChanging || isStillChanging || isPending;

  async function toggle(): Promise<void> {
    if (await confirm({ ...texts, isDestructive: true })) await change();
  }
  return (
    <>
      <MenuRow
        title={texts.btnLabel}
        icon={
          isWaiting ? (
            <ThemedActivityIndicator style={iconSize} />
          ) : (
            <Icon name={IconNames.Gear} size={iconSize.width} color={warningColor} />
          )
        }
        disabled={isWaiting}
        onPress={toggle}
      />
      <LineWithLeftMargin />
    </>
  );
}

/** The spinner takes as much space as the icon, so that the row keeps its height. */
const iconSize = { width: 40, height: 40 };
