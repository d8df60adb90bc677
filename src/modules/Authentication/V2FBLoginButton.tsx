/*
 * Connects the Facebook button to the sign-in on the server: the button yields a token, and
 * `login` exchanges it for a session. The button is disabled in the meantime, so a second token
 * can't start a parallel sign-in.
 */
import type { DimensionValue } from 'react-native';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { FBLoginButton, type ProviderPreset } from './FBLoginButton';
import { signOutOfFacebook } from './facebook';
import { LoadingOverlay } from './LoadingOverlay';
import { useLoginFacebook } from './useLoginFacebook';

/** Signs in with Facebook. */
export function V2FBLoginButton({ preset, width }: { preset: ProviderPreset; width?: DimensionValue }) {
  const { login, isLoading } = useLoginFacebook();
  const { error: showError } = useNotificationBar();
  return (
    <>
      <FBLoginButton
        preset={preset}
        width={width}
        disabled={isLoading}
        onSuccess={(token) => void login({ token })}
        onError={(error) => {
          // The error can be absent, and then no message appears. The rider is signed out of
          // Facebook in both cases.
          if (error) showError(error);
          signOutOfFacebook();
        }}
      />
      {isLoading && <LoadingOverlay />}
    </>
  );
}
