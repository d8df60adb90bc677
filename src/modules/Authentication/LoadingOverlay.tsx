import { View } from 'react-native';
import { loadingText, ThemedActivityIndicator } from '@/shared/components/spinners';
import { BareModal } from '@/shared/modals/BareModal';
import { colors } from '@/shared/theme/colors';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Covers the screen during a sign-in or a sign-up, which must not be started twice. */
export const LoadingOverlay = () => (
  // Back does nothing, because the request can't be cancelled: it would still take effect a moment later.
  <BareModal
    shape="card"
    label={loadingText()}
    backdropColor={withAlpha(colors.black, 40)}
    onClose={() => {}}
  >
    <View style={{ opacity: 0.4 }}>
      <ThemedActivityIndicator color={colors.white} />
    </View>
  </BareModal>
);
