import { Picker } from '@react-native-picker/picker';
import { Platform, StyleSheet } from 'react-native';

export interface OptionPickerProps {
  options: readonly { value: string; label: string }[];
  selectedValue: string;
  onValueChange: (value: string) => void;
  /** The list was closed, with or without a choice. A wheel is always open. */
  onClose?: () => void;
  /** For screen readers. */
  label?: string;
  disabled?: boolean;
  look: OptionPickerLook;
}

interface OptionPickerLook {
  color: string;
  /** Of the arrow, and of the option without a value, which stands for "nothing chosen". */
  quietColor: string;
  backgroundColor: string;
  fontFamily: string;
  fontSize: number;
}

/** Whether the picker is a wheel that lies open in the form, and passes values on the way to the one that is meant. */
export const isWheel = Platform.OS === 'ios';

/** The system's own way to choose one of several: a wheel on iOS, a field that opens a list on Android. */
export function OptionPicker(props: OptionPickerProps) {
  const { options, selectedValue, onValueChange, onClose, label, disabled, look } = props;
  const { quietColor, ...text } = look;
  return (
    <Picker
      selectedValue={selectedValue}
      onValueChange={onValueChange}
      onBlur={onClose}
      enabled={!disabled}
      accessibilityLabel={label}
      prompt={label}
      dropdownIconColor={quietColor}
      itemStyle={{ ...text, backgroundColor: undefined }}
      style={[styles.picker, { color: look.color }]}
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

// Android's field has a margin of its own before its text.
const styles = StyleSheet.create({ picker: isWheel ? {} : { minHeight: 50, marginLeft: -8 } });
