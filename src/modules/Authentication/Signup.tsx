import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { SignedOutRoutes } from '@/model/routes';
import { PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { spacing } from '@/shared/theme/sizes';
import { Title4 } from '@/shared/typography';
import { SuperImportantAppleButton } from './SuperImportantAppleButton';
import { V2FBLoginButton } from './V2FBLoginButton';

/** Where a new rider chooses how to sign up. */
export function Signup({ onBack }: { onBack: () => void }) {
  const { navigate } = useNavigation();
  return (
    <View style={styles.choices}>
      <PrimarySkewedButton
        title={I18n.t('client.auth.signup.emailBtn')}
        width="100%"
        onPress={() => navigate(SignedOutRoutes.RegisterEmail)}
      />
      <V2FBLoginButton preset="continue" width="100%" />
      <SuperImportantAppleButton preset="continue" />
      <Pressable accessibilityRole="button" onPress={onBack} style={styles.back}>
        <Title4 textTransform="uppercase" style={styles.backText}>
          {`< ${I18n.t('client.auth.signup.backBtn')}`}
        </Title4>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  choices: { gap: spacing(2), width: '80%', maxWidth: 360, alignSelf: 'center' },
  back: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: spacing(2) },
  backText: { fontSize: 24 },
});
