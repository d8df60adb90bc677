/*
 * Draws the title row above one section of notifications and, where `canMarkAll` is set, a button
 * that marks all of them as read. A press first sets the shared unread count to 0, then sends the
 * command through `markAllNotificationsAsRead`, which also updates the store when it succeeds. The
 * title's text is looked up by the section's name, so a new section needs a translation under the
 * same name.
 */
import { I18n } from '@/localization';
import { TextButton } from '@/shared/components/buttons';
import { StyledSectionListHeader } from '@/shared/components/StyledSectionListHeader';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Label } from '@/shared/typography';
import { useAppStore } from '@/store/hooks';
import { markAllNotificationsAsRead } from '../loadNotifications';
import { useServerCount } from '../UnreadNotificationsCountProvider';
import type { SectionTitle } from './sections';

/** Says how old the notifications below it are. */
export const SectionHeader = ({ section, canMarkAll }: SectionTitle) => (
  <StyledSectionListHeader style={{ minHeight: 48, paddingVertical: 0 }}>
    <Label accessibilityRole="header" mb={0}>
      {I18n.t(`client.notificationsScreen.sectionHeaders.${section}`)}
    </Label>
    {canMarkAll && <MarkAllAsRead />}
  </StyledSectionListHeader>
);

function MarkAllAsRead() {
  const store = useAppStore();
  const serverCount = useServerCount();
  const { textButtonPrimary } = useTheme();
  const [markAll, isMarking] = useAsyncTask(async () => {
    // This comes before the request, so the count drops without waiting for the server.
    serverCount.adjust(() => 0);
    const marking = markAllNotificationsAsRead(store);
    // The command may have failed, or another notification may have arrived meanwhile.
    void serverCount.setFrom(marking).then(serverCount.refresh);
    // Keeps the task running until the command has ended, and lets a failure reach `useAsyncTask`.
    await marking;
  }, I18n.t('client.errors.general'));
  return (
    <TextButton
      size="sm"
      title={I18n.t(`client.notificationsScreen.${isMarking ? 'markAllAsReadLoading' : 'markAllAsRead'}`)}
      color={textButtonPrimary}
      disabled={isMarking}
      viewStyles={{ paddingRight: 0 }}
      onPress={markAll}
    />
  );
}
