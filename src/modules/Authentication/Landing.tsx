import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { SignedOutRoutes } from '@/model/routes';
import { PrimaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';

/** What a rider sees before signing in. */
export function Landing() {
  const { navigate } = useNavigation();
  const { width, height } = useWindowDimensions();
  // What a window shows of the picture: the rider above the button, or the sunset where there is no room for both.
  const top = height > width ? '100%' : '58%';

  return (
    <View style={styles.screen}>
      <Image
        source={require('../../../assets/road.svg')}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        contentPosition={{ top, left: '50%' }}
      />
      <Image
        source={require('../../../assets/wordmark.svg')}
        style={styles.wordmark}
        contentFit="contain"
        accessibilityRole="header"
        accessibilityLabel="Brumo"
      />
      <SafeAreaView edges={['bottom']} style={styles.start}>
        <PrimaryButton
          title={I18n.t('client.auth.landing.loginBtn')}
          onPress={() => navigate(SignedOutRoutes.Login)}
        />
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  wordmark: { top: '17%', width: '62%', maxWidth: 320, aspectRatio: 5.26 },
  start: { width: '62%', maxWidth: 320, marginBottom: spacing(5) },
});
