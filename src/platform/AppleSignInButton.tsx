import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication';
import type { ReactNode } from 'react';
import type { DimensionValue } from 'react-native';

export interface AppleSignInButtonProps {
  width: DimensionValue;
  /** Apple's button has its own words, in the system's language. This is for browsers, which draw one like it. */
  title: string;
  /** Apple's mark, likewise for browsers. */
  icon?: ReactNode;
  onPress: () => void;
}

/**
 * Apple asks applications to use its own button: the white one, as this stands on dark pages. There is none where
 * `appleSignIn` is not supported.
 */
export function AppleSignInButton({ width, onPress }: AppleSignInButtonProps) {
  return (
    <AppleAuthenticationButton
      buttonType={AppleAuthenticationButtonType.SIGN_IN}
      buttonStyle={AppleAuthenticationButtonStyle.WHITE}
      onPress={onPress}
      style={{ width, height: 45 }}
    />
  );
}
