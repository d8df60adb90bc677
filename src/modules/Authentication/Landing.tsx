import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { SafeAreaView } from '@/shared/components/SafeAreaView';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { AnimatedView } from './AnimatedView';
import { Backdrop } from './Backdrop';
import { Header } from './Header';
import { LandingView } from './LandingView';
import { Signup } from './Signup';

/** The first screen for riders who are not signed in. */
export function Landing() {
  const [isSigningUp, setIsSigningUp] = useState(false);
  const { top } = useSafeAreaInsets();
  useDoubleTapGuard(isSigningUp);
  const goBack = () => {
    setIsSigningUp(false);
    return isSigningUp;
  };
  useBackButton(goBack);

  return (
    <View style={styles.screen}>
      <Backdrop />
      {/* Newer versions of Android ignore a colour for the status bar itself. On iPhones it has none. */}
      {Platform.OS === 'android' && <View style={[styles.statusBar, { height: top }]} />}
      <SafeAreaView style={styles.screen}>
        <View style={styles.header}>
          <Header />
        </View>
        <View style={styles.belowHeader}>
          <View style={styles.panels}>
            <AnimatedView isVisible={!isSigningUp} style={styles.start}>
              <LandingView onSignup={() => setIsSigningUp(true)} />
            </AnimatedView>
            <AnimatedView isVisible={isSigningUp}>
              <Signup onBack={goBack} />
            </AnimatedView>
          </View>
        </View>
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  statusBar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.black },
  // The same position as on the splash page, so that the logo does not jump.
  header: { paddingTop: spacing(8) },
  belowHeader: { flex: 1, justifyContent: 'flex-end' },
  // Large text needs more than the lower half.
  panels: { minHeight: '50%', justifyContent: 'center' },
  start: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
