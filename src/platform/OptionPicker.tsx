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
  look: { color: string; arrowColor: string; backgroundColor: string; fontFamily: string; fontSize: number };
}

/** Whether the picker is a wheel that lies open in the form, and passes values on the way to the one that is meant. */
export const isWheel = Platform.OS === 'ios';

/** The system's own way to choose one of several: a wheel on iOS, a field that opens a list on Android. */
export function OptionPicker(props: OptionPickerProps) {
  const { options, selectedValue, onValueChange, onClose, label, disabled, look } = props;
  const text = { color: look.color, fontFamily: look.fontFamily, fontSize: look.fontSize };
  return (
    <Picker
      selectedValue={selectedValue}
      onValueChange={onValueChange}
      onBlur={onClose}
      enabled={!disabled}
      accessibilityLabel={label}
      prompt={label}
      dropdownIconColor={look.arrowColor}
      itemStyle={text}
      style={[styles.picker, { color: look.color }]}
    >
      {options.map(({ value, label }) => (
        <Picker.Item
          key={value}
          value={value}
          label={label}
          style={{ ...text, backgroundColor: look.backgroundColor }}
        />
      ))}
    </Picker>
  );
}

// Android's field has a margin of its own before its text.
const styles = StyleSheet.create({ picker: isWheel ? {} : { height: 50, marginLeft: -8 } });
