import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useBackButtonOutsideNavigation } from '@/shared/navigation/useBackButton';
import { BlackPortal } from '@/shared/portals/BlackPortal';
import { colors } from '@/shared/theme/colors';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Dims everything while a sign-in runs, so that nobody starts another one. */
export function LoadingOverlay() {
  // Whoever went back would be signed in a moment later all the same.
  useBackButtonOutsideNavigation(() => true);
  return (
    <BlackPortal name="root-level">
      <View style={styles.overlay}>
        <ActivityIndicator size="large" color={colors.white} />
      </View>
    </BlackPortal>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(colors.black, 75),
  },
});
