/*
 * Offers Apple's sign-in in one of two looks, chosen by `preset`, and covers the screen with a
 * loading overlay while `useLoginApple` is busy. Both looks start the same sign-in.
 */
import type { DimensionValue } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { appleSignIn } from '@/platform/appleSignIn';
import { Icon } from '@/shared/icons/Icon';
import { SquareButton, SystemAppleButton } from '@/shared/onboarding/buttons';
import { colors } from '@/shared/theme/colors';
import type { ProviderPreset } from './FBLoginButton';
import { LoadingOverlay } from './LoadingOverlay';
import { useLoginApple } from './useLoginApple';

interface SuperImportantAppleButtonProps {
  preset: ProviderPreset;
  /**
   * Applies to the 'continue' preset only; the square button has a fixed width of 48.
   */
  width?: DimensionValue;
}

/** Signs in with Apple. Apple requires it in applications for its phones that offer another company's sign-in. */
export function SuperImportantAppleButton({ preset, width = '100%' }: SuperImportantAppleButtonProps) {
  const { login, isLoading } = useLoginApple();
  // This has to stay below the hook, because React needs the same hooks in the same order at each
  // render. Where Apple's sign-in isn't supported, nothing is rendered.
  if (!appleSignIn.isSupported) return null;
  const start = () => void login();
  return (
    <>
      {preset === 'continue' ? (
        <SystemAppleButton width={width} onPress={start} />
      ) : (
        <SquareButton
          width={48}
          accessibilityLabel={I18n.t('client.auth.appleLoginBtn')}
          bgColor={colors.nearWhite}
          onPress={start}
          renderContent={() => <Icon name={IconNames.Apple} size={24} color={colors.black} />}
        />
      )}
      {isLoading && <LoadingOverlay />}
    </>
  );
}
