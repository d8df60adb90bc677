/*
 * Shows a menu whose rows lead to the feedback form inside the application or to web pages outside
 * it. The web rows run as async tasks, so a page that can't be opened rejects inside the task and
 * not in the press handler.
 */
import { useNavigation } from '@react-navigation/native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { MenuRow } from '@/shared/components/MenuRow';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useScreenView } from '@/shared/hooks/useScreenView';
import { openWebPage } from '../openWebPage';

/** Links to frequent questions, to known problems and to the feedback form. */
export function HelpCenterScreen() {
  const { navigate } = useNavigation();
  const event = Analytics.logEvent(Prefixes.OUTBOUND_LINK);
  // The event goes out before the page opens, so it counts the press even when opening fails. The
  // other web row keeps the same order.
  const [openFaq] = useAsyncTask(async () => {
    event.website('faq').send();
    await openWebPage('FAQ_URL');
  });
  const [openKnownIssues] = useAsyncTask(async () => {
    event.website('issues').send();
    await openWebPage('KNOWN_ISSUES_URL');
  });
  useScreenView('help');

  return (
    <ThemedScrollView>
      <MenuRow
        title={I18n.t('client.moreTab.feedbackButton')}
        onPress={() => navigate(SignedInRoutes.ReportBug)}
      />
      <MenuRow title={I18n.t('client.moreTab.faq')} onPress={openFaq} />
      <MenuRow title={I18n.t('client.moreTab.knownIssues')} onPress={openKnownIssues} />
    </ThemedScrollView>
  );
}
