import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { colors } from '@/shared/theme/colors';
import { BareModal } from './BareModal';

/** Blocks the screen during an operation that must not be started twice or left, such as the deletion of an account. */
export const BlockingSpinner = () => (
  // Back does nothing, because the operation can't be cancelled: it would still take effect a moment later.
  <BareModal shape="card" label={loadingText()} onClose={() => {}}>
    <ThemedActivityIndicator size="large" color={colors.white} />
  </BareModal>
);
