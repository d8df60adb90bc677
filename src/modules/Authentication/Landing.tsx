import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

/** What a rider sees before signing in. */
export function Landing() {
  return (
    <View style={styles.screen}>
      <Image
        source={require('../../../assets/road.svg')}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        contentPosition="bottom"
      />
      <Image
        source={require('../../../assets/wordmark.svg')}
        style={styles.wordmark}
        contentFit="contain"
        accessibilityRole="header"
        accessibilityLabel="Brumo"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  wordmark: { top: '17%', width: '62%', maxWidth: 320, aspectRatio: 5.26 },
});
