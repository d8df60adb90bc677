/*
 * Keeps whether the password is hidden and passes it both to the field and to the switch at its
 * right end. The caller's props are spread last, so an `autoComplete` or `Icon` given there
 * replaces the one set here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { spacing } from '@/shared/theme/sizes';
import { FieldButton } from './FieldButton';
import { FormatFreeInput, type InputProps } from './Input';

/**
 * A password field with a button that reveals the text. Set `autoComplete="new-password"` where riders choose a
 * password.
 */
export function InputPassword(props: InputProps) {
  // Starts hidden each time the field is mounted.
  const [isHidden, setHidden] = useState(true);
  return (
    <FormatFreeInput
      secureTextEntry={isHidden}
      autoComplete="current-password"
      Icon={
        <View style={{ paddingRight: spacing(1) }}>
          <FieldButton
            icon={isHidden ? IconNames.Visibility : IconNames.VisibilityOff}
            size={24}
            label={I18n.t('client.components.formInput.showPassword')}
            isOn={!isHidden}
            onPress={() => setHidden(!isHidden)}
          />
        </View>
      }
      {...props}
    />
  );
}
