import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { SafeAreaView } from '@/shared/components/SafeAreaView';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { spacing } from '@/shared/theme/sizes';
import { AnimatedView } from './AnimatedView';
import { Backdrop } from './Backdrop';
import { Header } from './Header';
import { LandingView } from './LandingView';
import { Signup } from './Signup';

/** The first screen for riders who are not signed in. */
export function Landing() {
  const [isSigningUp, setIsSigningUp] = useState(false);
  useDoubleTapGuard(isSigningUp);
  const goBack = () => {
    setIsSigningUp(false);
    return isSigningUp;
  };
  useBackButton(goBack);

  return (
    <View style={styles.screen}>
      <Backdrop />
      <View style={styles.header}>
        <Header />
      </View>
      <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
        <View style={styles.panels}>
          <AnimatedView isVisible={!isSigningUp} style={styles.panel}>
            <LandingView onSignup={() => setIsSigningUp(true)} />
          </AnimatedView>
          <AnimatedView isVisible={isSigningUp} style={styles.panel}>
            <Signup onBack={goBack} />
          </AnimatedView>
        </View>
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  // The same position as on the splash page, so that the logo does not jump.
  header: { position: 'absolute', top: '17%', left: 0, right: 0 },
  panels: { flex: 1, marginBottom: spacing(4) },
  panel: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingHorizontal: spacing(2) },
});
