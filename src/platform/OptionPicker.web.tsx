import type { CSSProperties } from 'react';
import type { OptionPickerProps } from './OptionPicker';
import { useTextScale } from './texts';

export type { OptionPickerProps } from './OptionPicker';

export const isWheel = false;

/** The browser's own list. */
export function OptionPicker(props: OptionPickerProps) {
  const { options, selectedValue, onValueChange, onClose, label, disabled, appearance } = props;
  const { quietColor, arrowColor, ...font } = appearance;
  const text = { ...font, fontSize: font.fontSize * useTextScale() };
  const textFor = (value: string) => (value ? text : { ...text, color: quietColor });
  return (
    <select
      aria-label={label}
      disabled={disabled}
      value={selectedValue}
      onChange={(event) => onValueChange(event.target.value)}
      onBlur={onClose}
      style={{ ...fieldStyle, ...textFor(selectedValue), backgroundImage: arrow(arrowColor) }}
    >
      {options.map(({ value, label }) => (
        <option key={value} value={value} style={textFor(value)}>
          {label}
        </option>
      ))}
    </select>
  );
}

const arrow = (color: string) => {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="m6.500 9.250 5.500 5.500 5.500-5.500" fill="none" stroke="${color}" stroke-width="1.500"/></svg>`;
  return `url("data:image/svg+xml,${encodeURIComponent(drawing)}")`;
};

const fieldStyle: CSSProperties = {
  appearance: 'none',
  width: '100%',
  minHeight: 44,
  padding: '0 32px 0 0',
  border: 0,
  borderRadius: 0,
  backgroundRepeat: 'no-repeat',
  backgroundPosition: 'right center',
  backgroundSize: 24,
  textOverflow: 'ellipsis',
};
