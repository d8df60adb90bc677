import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { BareModal } from '@/shared/modals/BareModal';
import { colors } from '@/shared/theme/colors';

/** Dims everything while a sign-in runs, so that nobody starts another one. */
export const LoadingOverlay = () => (
  // Whoever went back would be signed in a moment later all the same.
  <BareModal shape="card" label={loadingText()} onClose={() => {}}>
    <ThemedActivityIndicator size="large" color={colors.white} />
  </BareModal>
);
