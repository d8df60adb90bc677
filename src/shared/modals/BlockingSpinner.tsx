import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { colors } from '@/shared/theme/colors';
import { BareModal, type BareModalProps } from './BareModal';

interface BlockingSpinnerProps extends Pick<BareModalProps, 'backdropColor'> {
  color?: string;
}

/** Blocks the screen during an operation that must not be started twice or left, such as the deletion of an account. */
export const BlockingSpinner = ({ color = colors.white, backdropColor }: BlockingSpinnerProps) => (
  // Back does nothing, because the operation can't be cancelled: it would still take effect a moment later.
  <BareModal shape="card" label={loadingText()} backdropColor={backdropColor} onClose={() => {}}>
    <ThemedActivityIndicator size="large" color={color} />
  </BareModal>
);
