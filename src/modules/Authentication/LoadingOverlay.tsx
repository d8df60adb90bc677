import { BlockingSpinner } from '@/shared/modals/BlockingSpinner';
import { colors } from '@/shared/theme/colors';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Covers the screen during a sign-in or a sign-up, which must not be started twice. */
export const LoadingOverlay = () => (
  <BlockingSpinner
    size="small"
    color={withAlpha(colors.white, 40)}
    backdropColor={withAlpha(colors.black, 40)}
  />
);
