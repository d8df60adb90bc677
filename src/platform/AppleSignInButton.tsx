import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication';
import type { ReactNode } from 'react';
import type { DimensionValue } from 'react-native';

export interface AppleSignInButtonProps {
  width: DimensionValue;
  /** For browsers only, which draw the button themselves. On iPhones Apple's own button has its text. */
  title: string;
  /** Apple's logo, for browsers only. */
  icon?: ReactNode;
  onPress: () => void;
}

/**
 * Apple requires its own button. It is the white one, since our sign-in pages are dark. Render it only where
 * `appleSignIn` is supported.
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
