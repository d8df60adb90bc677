import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { Touchable } from '@/shared/components/Touchable';
import { BackIcon } from './BackIcon';

/** The back button of headers and full pages. By default it goes back one screen. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={I18n.t('client.auth.signup.backBtn')}
      onPress={onPress ?? navigation.goBack}
    >
      <BackIcon />
    </Touchable>
  );
}
