import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { BackIcon } from '@/shared/navigation/BackIcon';
import { spacing } from '@/shared/theme/sizes';
import { CornerButton } from './CornerButton';

/** The back button of a page that is filled by a map. */
export function CornerBackButton({ onPress }: { onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.corner, { top }]}>
      <CornerButton label={I18n.t('client.auth.signup.backBtn')} onPress={onPress}>
        <BackIcon />
      </CornerButton>
    </View>
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', left: spacing(1) } });
