import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { SignedOutRoutes } from '@/model/routes';
import { SlantedBackground } from '@/platform/SlantedBackground';
import { DarkSkewedButton, PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';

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
        <SlantedBackground color={colors.white} height={80} slant={STROKE_SLANT} />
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

/** The same slant as the buttons beside it. */
const STROKE_SLANT = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', maxWidth: 480, alignSelf: 'center' },
  half: { flex: 1 },
  stroke: { width: STROKE_SLANT + 4, height: 80, marginHorizontal: -spacing(0.5) },
  text: { fontSize: 16 },
});
