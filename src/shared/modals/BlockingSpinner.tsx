import type { ActivityIndicatorProps } from 'react-native';
import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { colors } from '@/shared/theme/colors';
import { BareModal, type BareModalProps } from './BareModal';

type BlockingSpinnerProps = Pick<BareModalProps, 'backdropColor'> &
  Pick<ActivityIndicatorProps, 'color' | 'size'>;

/** Blocks the screen during an operation that must not be started twice or left, such as the deletion of an account. */
export const BlockingSpinner = ({
  backdropColor,
  color = colors.white,
  size = 'large',
}: BlockingSpinnerProps) => (
  // Back does nothing, because the operation can't be cancelled: it would still take effect a moment later.
  <BareModal shape="card" label={loadingText()} backdropColor={backdropColor} onClose={() => {}}>
    <ThemedActivityIndicator size={size} color={color} />
  </BareModal>
);
