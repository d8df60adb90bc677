/*
 * Runs a Facebook sign-in from a button press and leaves the result to the parent. A press asks
 * for permission first, then signs in, and passes the token to `onSuccess` or a failure to
 * `onError`. Before it calls either, it checks that the rider still waits, so a late token does
 * not count as a success.
 */
import { useState } from 'react';
import type { DimensionValue } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { FacebookToken } from '@/platform/facebookLogin';
import { FBSkewedButton } from '@/shared/components/SkewedButton';
import { Icon } from '@/shared/icons/Icon';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { SquareButton } from '@/shared/onboarding/buttons';
import { colors } from '@/shared/theme/colors';
import { requestFacebookPermission, signInToFacebook } from './facebook';

/** How the Facebook and Apple buttons look: with a text, or with the logo only. */
export type ProviderPreset = 'continue' | 'iconOnly';

interface FBLoginButtonProps {
  preset: ProviderPreset;
  /**
   * Counts for `continue` only: the icon button replaces it with 48.
   */
  width?: DimensionValue;
  disabled?: boolean;
  onSuccess: (token: FacebookToken) => void;
  /** `error` is missing when the rider cancelled, or doesn't wait any more. */
  onError: (error?: unknown) => void;
}

/** A button that signs in to Facebook and passes on the token. */
export function FBLoginButton({ preset, width, disabled, onSuccess, onError }: FBLoginButtonProps) {
  const [isSigningIn, setIsSigningIn] = useState(false);
  const notificationBar = useNotificationBar();
  const startWaiting = useStartWaiting();

  async function signIn(): Promise<void> {
    setIsSigningIn(true);
    // Called before the first await, so that the wait covers the permission question too.
    const isAwaited = startWaiting();
    // The order matters: a token that comes when nobody waits any more is dropped. With neither
    // token nor error, `onError` gets undefined, which stands for a cancelled sign-in.
    const finish = (token?: FacebookToken, error?: unknown) => {
      if (!isAwaited()) onError();
      else if (token) onSuccess(token);
      else onError(error);
    };
    try {
      // Without the permission no sign-in starts: the rider sees a message, and neither callback
      // runs.
      if (await requestFacebookPermission()) finish(await signInToFacebook());
      else notificationBar.error(I18n.t('client.auth.fbNeedsTracking'));
    } catch (error) {
      logger.error(error);
      // JavaScript can throw any value, and only an `Error` surely has a name to report.
      const name = error instanceof Error ? error.name : '';
      Analytics.logEvent(Prefixes.LOGIN).fb_failure().sendWithParameters({ error: name });
      finish(undefined, error);
    }
    // Failures get here too, since the catch does not throw again; otherwise the button would stay
    // disabled.
    setIsSigningIn(false);
  }

  const title = I18n.t('client.auth.fbLoginBtn');
  const buttonProps = { width, disabled: disabled || isSigningIn, onPress: () => void signIn() };
  if (preset === 'continue')
    return <FBSkewedButton {...buttonProps} title={title} textStyles={{ textTransform: 'none' }} />;
  return (
    <SquareButton
      {...buttonProps}
      width={48}
      accessibilityLabel={title}
      bgColor={colors.facebookBlue}
      renderContent={() => <Icon name={IconNames.Facebook} size={24} color={colors.white} />}
    />
  );
}
