/*
 * Leads the rider through up to two steps: an exit survey, then the page with the delete button.
 * The survey's address is read from the configuration, and without one the first step is skipped.
 * The second step asks for confirmation, dispatches the deletion and follows its progress through
 * the store's `isLoading`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { configService } from '@/core/config/configService';
import { I18n } from '@/localization';
import { DestructiveButton } from '@/shared/components/buttons';
import { CenteredXY } from '@/shared/components/layout';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { TypeformEmbed } from '@/shared/components/TypeformEmbed';
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { BlockingSpinner } from '@/shared/modals/BlockingSpinner';
import { confirm } from '@/shared/modals/confirm';
import { spacing } from '@/shared/theme/sizes';
import { Body, Title2 } from '@/shared/typography';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Deletes the rider's account, after a survey if there is one. */
export function DeleteAccountScreen() {
  // The initializer runs once per mount, so a configuration that changes later cannot replace the
  // survey while the rider is filling it in.
  const [survey] = useState(() => configService.unsafeConfig().TYPEFORM_URL_ACCT_DELETE);
  // Starts as true when the address is empty or absent. It is never set back, so the survey does
  // not return once it has ended.
  const [isSurveyDone, setSurveyDone] = useState(!survey);
  if (isSurveyDone) return <DeleteAccount />;
  return <ExitSurvey url={survey} onEnd={() => setSurveyDone(true)} />;
}

function ExitSurvey({ url, onEnd }: { url: string; onEnd: () => void }) {
  // The embed has to be mounted to load at all, so it is rendered from the start and the spinner
  // covers it until `onLoad`.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <ThemedBackground>
      <TypeformEmbed
        url={url}
        options={{ hideFooter: true, hideHeaders: true }}
        onLoad={() => setLoaded(true)}
        onSubmit={onEnd}
        // A missing survey must not prevent the deletion.
        onMissing={onEnd}
      />
      {!isLoaded && (
        <ThemedBackground style={StyleSheet.absoluteFill}>
          <CenteredXY>
            <ThemedActivityIndicator size="large" />
          </CenteredXY>
        </ThemedBackground>
      )}
    </ThemedBackground>
  );
}

const texts = 'client.moreTab.accountSettingsScreen';

function DeleteAccount() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);
  // This flag belongs to the whole store and can be true for other work, which is why `isDeleting`
  // combines it with `hasConfirmed`.
  const isLoading = useAppSelector((state) => state.isLoading);
  const [hasConfirmed, setConfirmed] = useState(false);
  // True until the deletion succeeds, which logs the rider out, or fails: then the rider can retry.
  const isDeleting = hasConfirmed && isLoading;

  async function deleteAccount(): Promise<void> {
    // The translation entry is an object whose fields are spread into the options of `confirm`.
    // Declining leaves everything unchanged.
    if (!(await confirm({ ...I18n.t(`${texts}.deleteAccountAlert`), isDestructive: true }))) return;
    setConfirmed(true);
    // The result is not awaited here. The button is enabled again when `isLoading` returns to
    // false.
    dispatch(actionCreators.deleteAccount(user));
  }

  return (
    <ThemedScrollView contentContainerStyle={styles.page}>
      <Title2 role="heading" align="center" textTransform="uppercase">
        {I18n.t(`${texts}.deleteTitle`)}
      </Title2>
      <Body align="center">{I18n.t(`${texts}.deleteDescription`)}</Body>
      <DestructiveButton
        size="lg"
        title={I18n.t(`${texts}.deleteAccountBtn`)}
        disabled={isDeleting}
        onPress={deleteAccount}
      />
      {isDeleting && <BlockingSpinner />}
    </ThemedScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(3), padding: spacing(3) },
});
