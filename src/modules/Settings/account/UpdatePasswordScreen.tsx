/*
 * Changes the password with the current one as proof. All input is component state, and the
 * header's save button is enabled only when both passwords are filled in, the new one is valid and
 * its repetition matches. A wrong current password leads to an alert, another failure to the
 * notification bar, and both keep the form open with its input. After a success the stored
 * credentials are wiped and the screen closes.
 */
import { useState } from 'react';
import { isFinalRefusal } from '@/api/command';
import { isUnauthorized, requestUpdatePassword } from '@/api/session';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { FormFields, FormPage } from '@/shared/forms/FormPage';
import { InputPassword } from '@/shared/forms/InputPassword';
import { useResultAlert } from '@/shared/modals/useResultAlert';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useToast } from '@/shared/toasts/useToast';
import { wipeCredentials } from '@/store/auth/credentials';
import { getServerMessage } from '@/store/notificationBar/getErrorMessage';

const texts = 'client.moreTab.managePasswordScreen';

/** Changes the rider's password. The input is not stored anywhere and is lost when the screen closes. */
export function UpdatePasswordScreen() {
  const closeScreen = useCloseScreen();
  const toast = useToast();
  const notificationBar = useNotificationBar();
  const beginResult = useResultAlert();
  const [password, setPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  // Starts as true because the field reports its validity only through `onValidityChange`. The
  // untouched, empty field is caught by the `!newPassword` test for the save button.
  const [isValid, setValid] = useState(true);
  // Holds back the mismatch error until the rider has left the field once; otherwise it would show
  // from the first character typed.
  const [hasLeftRepeated, setLeftRepeated] = useState(false);
  const [isSaving, setSaving] = useState(false);
  // Two empty fields match as well, so this alone does not make the form ready to save.
  const isMatching = newPassword === repeated;

  async function save() {
    // Checked here and not in `isDisabled`, so the rider gets a reason instead of a dead button.
    // No request is sent.
    if (password === newPassword) return void toast.show(I18n.t(`${texts}.errors.currentEqualsNew`));
    const showResult = beginResult();
    setSaving(true);
    try {
      // `finally` ends the saving state after success and failure alike, before the `catch` below
      // runs, so the form can be used again when the error appears.
      await requestUpdatePassword({ password, newPassword }).finally(() => setSaving(false));
    } catch (error) {
      // The failure is logged already, without the passwords. When the server has not responded, the new password may be
      // valid: another save shows that.
      if (!isWrongPassword(error)) return notificationBar.error(error);
      // Reached only when `isWrongPassword` holds: the request was unauthorized, or it was finally
      // refused without a message from the server.
      const message = I18n.t(`${texts}.errors.authorizationError`);
      return showResult({ title: I18n.t(`${texts}.errors.title`), message }, 'error');
    }
    // The credentials stored on the device are no longer valid.
    wipeCredentials().catch(logger.warn);
    // Does not wait for the wipe: if that fails, it is logged as a warning and the rider still
    // sees that the password has changed.
    toast.showSuccess(I18n.t(`${texts}.successMessage`));
    closeScreen();
  }

  // For example, "sidecar" repeated as "sidecars" keeps the button disabled, and so does an empty
  // current password.
  useFormHeader({
    title: I18n.t(`${texts}.updatePassword`),
    isDisabled: !password || !newPassword || !isValid || !isMatching || isSaving,
    onSave: save,
  });

  return (
    <FormPage isSaving={isSaving}>
      <FormFields>
        <InputPassword
          label={I18n.t(`${texts}.inputs.currentPasswordLabel`)}
          placeholder={I18n.t(`${texts}.inputs.currentPasswordPlaceholder`)}
          validator="password"
          value={password}
          onChangeText={setPassword}
        />
        <InputPassword
          label={I18n.t(`${texts}.inputs.newPasswordLabel`)}
          placeholder={I18n.t(`${texts}.inputs.newPasswordPlaceholder`)}
          autoComplete="new-password"
          validator="password"
          value={newPassword}
          onChangeText={setNewPassword}
          onValidityChange={setValid}
        />
        <InputPassword
          label={I18n.t(`${texts}.inputs.confirmPasswordLabel`)}
          placeholder={I18n.t(`${texts}.inputs.confirmPasswordPlaceholder`)}
          autoComplete="new-password"
          validator="password"
          value={repeated}
          onChangeText={setRepeated}
          onBlur={() => setLeftRepeated(true)}
          errorMessage={
            hasLeftRepeated && repeated && !isMatching ? I18n.t(`${texts}.errors.doesNotMatch`) : undefined
          }
        />
      </FormFields>
    </FormPage>
  );
}

/** Servers use different status codes for a wrong password. Other refusals come with a message. */
const isWrongPassword = (error: unknown): boolean =>
  isUnauthorized(error) || (isFinalRefusal(error) && !getServerMessage(error));
