/*
 * Adds a chevron to an `Input` that works as a button because of `onOpen`. An empty value leaves
 * the chevron out, and an `Icon` from the caller replaces it, since `input` is spread last.
 */
import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Input, type InputProps } from './Input';

/** Looks like a text field, but opens a picker. */
export function PickerInput(input: InputProps & { onOpen: () => void }) {
  const { iconDefault } = useTheme();
  return (
    <Input
      Icon={
        input.value ? (
          <View style={{ height: 44, justifyContent: 'center', transform: [{ rotate: '270deg' }] }}>
            <Icon name={IconNames.Chevron} size={24} color={iconDefault} />
          </View>
        ) : undefined
      }
      {...input}
    />
  );
}
