import { useNavigation } from '@react-navigation/native';
import { Pressable } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';

/** The way back in headers and full pages: a screen back, unless told otherwise. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  const theme = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={I18n.t('client.auth.signup.backBtn')}
      onPress={onPress ?? navigation.goBack}
    >
      <Icon name={IconNames.Chevron} size={50} color={theme.buttonSecondary} />
    </Pressable>
  );
}
