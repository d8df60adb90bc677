/*
 * Shows two equally wide buttons with a slanted white line between them. Signing in opens another
 * screen through the navigator, while signing up only calls `onSignup`, so the parent decides what
 * appears.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { SignedOutRoutes } from '@/model/routes';
import { SlantedBackground } from '@/platform/SlantedBackground';
import { DarkSkewedButton, PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { colors } from '@/shared/theme/colors';

/** The buttons to sign in and to sign up. */
export function LandingView({ onSignup }: { onSignup: () => void }) {
  const { navigate } = useNavigation();
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DarkSkewedButton
          title={I18n.t('client.auth.landing.loginBtn')}
          textStyles={styles.text}
          onPress={() => navigate(SignedOutRoutes.Login)}
        />
      </View>
      <View style={styles.stroke}>
        <SlantedBackground color={colors.white} height={80} slant={15} />
      </View>
      <View style={styles.half}>
        <PrimarySkewedButton
          title={I18n.t('client.auth.landing.signUpBtn')}
          textStyles={styles.text}
          onPress={onSignup}
        />
      </View>
    </View>
  );
}

/**
 * The line's box is 19 wide: 4 for its thickness plus the 15 of `slant`, so change them together.
 * With its margins it takes 19 + 3 + 3 = 25, which leaves each button (480 - 25) / 2 = 227.5 at
 * the full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', maxWidth: 480, alignSelf: 'center' },
  half: { flex: 1 },
  // A line 4 points thick that leans over 15 points.
  stroke: { width: 19, height: 80, marginHorizontal: 3 },
  text: { fontSize: 16 },
});
