import { Picker } from '@react-native-picker/picker';
import { Platform, StyleSheet } from 'react-native';

export interface OptionPickerProps {
  options: readonly { value: string; label: string }[];
  selectedValue: string;
  onValueChange: (value: string) => void;
  /** Called when the list closes, with or without a choice. A wheel never closes. */
  onClose?: () => void;
  /** For screen readers. */
  label?: string;
  disabled?: boolean;
  appearance: OptionPickerAppearance;
}

interface OptionPickerAppearance {
  color: string;
  /** The colour of the empty option, "nothing chosen". */
  quietColor: string;
  arrowColor: string;
  backgroundColor: string;
  fontFamily: string;
  fontSize: number;
}

/** Whether the picker is a wheel inside the form, which reports every value that it passes. */
export const isWheel = Platform.OS === 'ios';

/** The system's own picker: a wheel on iOS, a dropdown on Android. */
export function OptionPicker(props: OptionPickerProps) {
  const { options, selectedValue, onValueChange, onClose, label, disabled, appearance } = props;
  const { quietColor, arrowColor, ...text } = appearance;
  return (
    <Picker
      selectedValue={selectedValue}
      onValueChange={onValueChange}
      onBlur={onClose}
      enabled={!disabled}
      accessibilityLabel={label}
      prompt={label}
      dropdownIconColor={arrowColor}
      itemStyle={{ ...text, backgroundColor: undefined }}
      style={[styles.picker, { color: selectedValue ? appearance.color : quietColor }]}
    >
      {options.map(({ value, label }) => (
        <Picker.Item
          key={value}
          value={value}
          label={label}
          style={value ? text : { ...text, color: quietColor }}
        />
      ))}
    </Picker>
  );
}

// Compensates for the margin that Android adds before the text.
const styles = StyleSheet.create({ picker: isWheel ? {} : { minHeight: 50, marginLeft: -8 } });
