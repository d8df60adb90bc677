import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { colors } from '@/shared/theme/colors';
import { BareModal } from './BareModal';

/** Dims everything while an account is opened, made or deleted, so that nobody starts it once more. */
export const LoadingOverlay = () => (
  // Whoever went back would be signed in, or out, a moment later all the same.
  <BareModal shape="card" label={loadingText()} onClose={() => {}}>
    <ThemedActivityIndicator size="large" color={colors.white} />
  </BareModal>
);
