import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { colors } from '@/shared/theme/colors';
import { BareModal } from './BareModal';

/** Dims everything while something is under way that must not be started once more, or left: a sign-in, for instance. */
export const LoadingOverlay = () => (
  // It cannot be stopped: whoever went back would be signed in, or out, a moment later all the same.
  <BareModal shape="card" label={loadingText()} onClose={() => {}}>
    <ThemedActivityIndicator size="large" color={colors.white} />
  </BareModal>
);
