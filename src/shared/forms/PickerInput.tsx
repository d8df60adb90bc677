import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Input, type InputProps } from './Input';

/** Looks like a text field and opens something to choose from. */
export function PickerInput({ onOpen, ...input }: InputProps & { onOpen: () => void }) {
  const { textButtonSecondary } = useTheme();
  const name = input.label || input.placeholder;
  return (
    <View>
      <Input
        readOnly
        // A screen reader and the keyboard find the button in its place.
        aria-hidden
        accessible={false}
        importantForAccessibility="no"
        tabIndex={-1}
        Icon={
          input.value ? (
            <View style={styles.chevron}>
              <Icon name={IconNames.Chevron} size={24} color={textButtonSecondary} />
            </View>
          ) : undefined
        }
        {...input}
      />
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={[name, input.value].filter(Boolean).join(', ')}
        disabled={input.editable === false}
        onPress={onOpen}
        style={[styles.button, { top: input.label ? spacing(2) : 0, bottom: input.subtext ? spacing(2) : 0 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', left: 0, right: 0 },
  chevron: { height: 44, justifyContent: 'center', transform: [{ rotate: '270deg' }] },
});
