/*
 * Compares the running version with two configured minimums and asks the rider to update when it
 * is too old. The versions come from the configuration, an effect turns them into a dialog state
 * through the reducer, and the modal is drawn from that state. Below the minimum the dialog is
 * forced and closing does nothing; between the two minimums it can be put off. Showing, closing,
 * updating and failing each send an analytics event with the versions that were compared.
 */
import { useEffect, useReducer } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { showAlert } from '@/platform/alerts';
import { DarkButton, TextButton } from '@/shared/components/buttons';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { useNavigateToAppStore } from '@/shared/hooks/useNavigateToAppStore';
import { Icon } from '@/shared/icons/Icon';
import { AlertModal } from '@/shared/modals/AlertModal';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { Title3, Title5 } from '@/shared/typography';
import { isNewerVersion } from './isNewerVersion';

type Dialog = 'hidden' | 'optional' | 'forced';

/** A forced update stays forced, whatever the configuration says later. */
const dialogReducer = (current: Dialog, next: Dialog): Dialog => (current === 'forced' ? current : next);

/** Throws if a version can't be read. */
function dialogFor(versions: Omit<ReturnType<typeof useVersions>, 'isCheckable'>): Dialog {
  const { appVersion, minimumVersion, preferredMinVersion } = versions;
  // The minimum is checked first, so a version below both limits is forced. With 1.81.0 running, a
  // minimum of 1.82.0 gives 'forced', while 1.80.0 with a preferred 1.82.0 gives 'optional'. An
  // equal version counts as new enough.
  if (isNewerVersion(minimumVersion, appVersion)) return 'forced';
  return isNewerVersion(preferredMinVersion, appVersion) ? 'optional' : 'hidden';
}

/** Asks riders with an old version to update. Below the minimum version the dialog can't be closed. */
export function VersionUpdateDialog() {
  // Taken apart into strings because useVersions returns a new object on every render. With the
  // object as a dependency, the effect would run and send its event each time.
  const { appVersion, minimumVersion, preferredMinVersion, isCheckable } = useVersions();
  const [dialog, setDialog] = useReducer(dialogReducer, 'hidden');
  const isForced = dialog === 'forced';
  const navigateToStore = useNavigateToAppStore();

  // Runs again when a version in the configuration changes, so a minimum raised during a session
  // can still open the dialog or turn an optional one into a forced one.
  useEffect(() => {
    if (!isCheckable) return;
    const versions = { appVersion, minimumVersion, preferredMinVersion };
    try {
      const next = dialogFor(versions);
      // Leaves the state untouched, so a dialog that is already open does not vanish when the
      // configuration changes.
      if (next === 'hidden') return;
      setDialog(next);
      events()
        .rendered()
        .sendWithParameters({ forceUpdate: next === 'forced', ...versions });
    } catch (error) {
      // A version that can't be read opens no dialog, so a mistake in the configuration does not
      // lock riders out.
      logger.warn(error);
      events()
        .error()
        .sendWithParameters({ forceUpdate: false, ...versions, versionCheckError: true });
    }
  }, [appVersion, minimumVersion, preferredMinVersion, isCheckable]);

  const parameters = { forceUpdate: isForced, appVersion, minimumVersion, preferredMinVersion };

  function close() {
    // Leaving out the Later button is not enough, because the modal also calls this for a press on
    // the backdrop.
    if (isForced) return;
    // The choice is kept in the component alone. The dialog stays away while the versions are the
    // same, and can return after the next mount.
    setDialog('hidden');
    events().close().sendWithParameters(parameters);
  }

  async function update() {
    try {
      // Success is reported after the store has opened, so a failure sends an error event and no
      // update event. The dialog stays open in both cases.
      await navigateToStore();
      events().update().sendWithParameters(parameters);
    } catch (error) {
      const storeName = Platform.OS === 'android' ? 'Google Play' : 'the App Store';
      showAlert({
        title: I18n.t('client.components.versionUpdateDialog.alert.title'),
        message: I18n.t('client.components.versionUpdateDialog.alert.subTitle', { storeName }),
      });
      // The same event also reports a failed comparison. versionCheckError is false here and true
      // there, which tells the two apart.
      events()
        .error()
        .sendWithParameters({ ...parameters, versionCheckError: false });
      logger.warn(error);
    }
  }

  // Switching the check off in the configuration hides even a forced dialog. Its state is kept, so
  // it comes back if the check is switched on again.
  if (!isCheckable) return null;
  return (
    <AlertModal
      isOpen={dialog !== 'hidden'}
      waitsForOthers
      label={I18n.t('client.components.versionUpdateDialog.title')}
      onClose={close}
      style={{ backgroundColor: colors.white }}
      footer={
        <InlineAlert type="default">
          <View style={styles.row}>
            {!isForced && (
              <View style={styles.half}>
                <TextButton
                  size="md"
                  color={colors.darkGray}
                  title={I18n.t('client.components.versionUpdateDialog.cancelBtn')}
                  onPress={close}
                />
              </View>
            )}
            <View style={styles.half}>
              <DarkButton
                isShrinking
                size="md"
                title={I18n.t('client.components.versionUpdateDialog.updateBtn')}
                onPress={() => void update()}
              />
            </View>
          </View>
        </InlineAlert>
      }
    >
      <InlineAlert type="default">
        <Icon name={IconNames.Warning} size={100} color={colors.darkerGray} />
        <Title3 color="darkerGray" textTransform="uppercase" align="center" mb={spacing(1)}>
          {I18n.t('client.components.versionUpdateDialog.title')}
        </Title3>
        <Title5 color="darkerGray" align="center" mb={0}>
          {I18n.t('client.components.versionUpdateDialog.desc')}
        </Title5>
      </InlineAlert>
    </AlertModal>
  );
}

/**
 * A function, so that each report starts from a new event.
 */
const events = () => Analytics.logEvent(Prefixes.APP_VERSION);

/** The running version, and those that the deployment asks for on this platform. */
function useVersions() {
  const config = useConfig();
  // Every platform other than iOS uses the Android pair.
  const [minimumVersion, preferredMinVersion] =
    Platform.OS === 'ios'
      ? [config.APP_UPDATE_MINIMUM_IOS, config.APP_UPDATE_PREFERRED_MINIMUM_IOS]
      : [config.APP_UPDATE_MINIMUM_ANDROID, config.APP_UPDATE_PREFERRED_MINIMUM_ANDROID];
  const appVersion = config.APP_VERSION;
  // All three versions are needed. A missing or empty one turns the whole check off here, before
  // anything tries to parse it.
  const isCheckable = Boolean(
    config.APP_UPDATE_DIALOG_ENABLED && appVersion && minimumVersion && preferredMinVersion,
  );
  return { appVersion, minimumVersion, preferredMinVersion, isCheckable };
}

/**
 * Two halves share the row equally. In a forced dialog there is just one, and it fills the row.
 */
const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: spacing(1) },
  half: { flex: 1 },
});
