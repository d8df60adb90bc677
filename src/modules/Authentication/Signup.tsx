/*
 * Offers e-mail, Facebook and Apple as ways to sign up, and a way back. E-mail leads to its own
 * screen, the provider buttons do their work themselves, and going back is left to the parent
 * through `onBack`, since no navigation is involved. The window's shape decides between one column
 * and two.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { I18n } from '@/localization';
import { SignedOutRoutes } from '@/model/routes';
import { PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { TouchArea } from '@/shared/components/touchAreas';
import { spacing } from '@/shared/theme/sizes';
import { Title4 } from '@/shared/typography';
import { SuperImportantAppleButton } from './SuperImportantAppleButton';
import { V2FBLoginButton } from './V2FBLoginButton';

/** Where a new rider chooses how to sign up. */
export function Signup({ onBack }: { onBack: () => void }) {
  const { navigate } = useNavigation();
  const { width: screenWidth, height: screenHeight } = useWindowDimensions();
  // In landscape there is no room for four buttons below each other.
  const isWide = screenWidth > screenHeight;
  // Two buttons share a row: 2 × 48% leaves 4% for the gap between them. At the full 640 that is
  // 25.6, and a gap wider than this would push the second button onto a row of its own.
  const width = isWide ? '48%' : '100%';

  return (
    <View style={[styles.choices, isWide && styles.pairs]}>
      <PrimarySkewedButton
        title={I18n.t('client.auth.signup.emailBtn')}
        width={width}
        onPress={() => navigate(SignedOutRoutes.RegisterEmail)}
      />
      <V2FBLoginButton preset="continue" width={width} />
      <SuperImportantAppleButton preset="continue" width={width} />
      <TouchArea accessibilityRole="button" onPress={onBack} style={{ width }}>
        <Title4 textTransform="uppercase" style={styles.backText}>
          {`< ${I18n.t('client.auth.signup.backBtn')}`}
        </Title4>
      </TouchArea>
    </View>
  );
}

/**
 * `pairs` comes after `choices` in the style array, so its widths win, while the gap and the
 * paddings of `choices` still apply.
 */
const styles = StyleSheet.create({
  choices: {
    gap: spacing(2),
    width: '80%',
    maxWidth: 360,
    alignSelf: 'center',
    paddingTop: spacing(2),
    paddingBottom: spacing(1),
  },
  pairs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    maxWidth: 640,
  },
  backText: { fontSize: 24, textAlign: 'center' },
});
