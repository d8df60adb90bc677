/*
 * Turns the options into the list for the system's picker and lays it out in one of two ways. A
 * dropdown stands in the form all the time. A wheel is replaced by a field with the chosen label
 * until the rider presses that field, and a button above the wheel closes it again. The chosen
 * value stays with the caller; only whether the wheel is open is kept here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { isWheel, OptionPicker } from '@/platform/OptionPicker';
import { InlineActionButton } from '@/shared/components/buttons';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import {
  type FormControlSpace,
  FormControlWrap,
  getBaseTextInputFontStyles,
  InputLabel,
  SubInput,
} from './formControls';
import { PickerInput } from './PickerInput';

export interface PickerOption {
  /** The value by default. */
  label?: string;
  /** Options without a value are left out. */
  value: string;
}

interface PickerProps extends FormControlSpace {
  options: readonly PickerOption[];
  selectedValue: string;
  onValueChange: (value: string) => void;
  label?: string;
  /** For screen readers, if the picker has no label of its own. */
  accessibilityLabel?: string;
  subtext?: string;
  /** Shown when nothing is chosen, and as the first option. */
  placeholder?: string;
  iOSSaveLabel?: string;
  /** Removes the empty option, so that a choice can't be undone. */
  hideDefaultOption?: boolean;
  onClosePicker?: () => void;
  onShowHelp?: () => void;
  disabled?: boolean;
}

/** Selects one of several options with the system's own picker. */
export function Picker(props: PickerProps) {
  const { options, selectedValue, label, subtext, hideDefaultOption, onShowHelp, padding, container } = props;
  const { placeholder = I18n.t('client.components.picker.defaultSelectedOption') } = props;
  const theme = useTheme();
  const [isOpen, setOpen] = useState(false);

  // `{ value: 'a' }` becomes `{ value: 'a', label: 'a' }`, and `{ value: '' }` is dropped, because
  // the empty value is reserved for the placeholder's option.
  const offered = options.filter(({ value }) => value).map(({ value, label = value }) => ({ value, label }));
  // Undefined for an empty or unknown `selectedValue`. The picker then gets '' and the closed
  // field shows the placeholder in the quieter colour.
  const selected = offered.find(({ value }) => value === selectedValue);
  const picker = (
    <OptionPicker
      options={hideDefaultOption ? offered : [{ value: '', label: placeholder }, ...offered]}
      selectedValue={selected?.value ?? ''}
      onValueChange={props.onValueChange}
      onClose={props.onClosePicker}
      label={label ?? props.accessibilityLabel ?? placeholder}
      disabled={props.disabled}
      appearance={{
        ...getBaseTextInputFontStyles(theme),
        fontSize: 18,
        quietColor: theme.textButtonSecondary,
        arrowColor: theme.iconDefault,
        backgroundColor: theme.deepBackground,
      }}
    />
  );

  // React needs the same hooks in every render, so they all stand above these early returns.
  if (!isWheel) {
    return (
      <FormControlWrap padding={padding} container={container}>
        <InputLabel onShowHelp={onShowHelp}>{label}</InputLabel>
        <Field>{picker}</Field>
        <SubInput subtext={subtext} />
      </FormControlWrap>
    );
  }
  if (!isOpen) {
    return (
      <PickerInput
        value={selected?.label ?? placeholder}
        style={!selected && { color: theme.textButtonSecondary }}
        label={label}
        subtext={subtext}
        onShowHelp={onShowHelp}
        padding={padding}
        container={container}
        editable={!props.disabled}
        onOpen={() => setOpen(true)}
      />
    );
  }
  return (
    <FormControlWrap padding={padding} container={container}>
      <Toolbar>
        <InlineActionButton
          title={props.iOSSaveLabel ?? I18n.t('client.components.picker.defaultiOSSaveLabel')}
          onPress={() => {
            // Runs while the wheel is still open. This is the moment when `MultiSelectPicker` adds
            // the option on which the wheel stopped.
            props.onClosePicker?.();
            setOpen(false);
          }}
        />
      </Toolbar>
      {picker}
    </FormControlWrap>
  );
}

/**
 * Draws the line below the dropdown. The closed wheel's field brings its own from `Input`.
 */
const Field = styled(View)((theme) => ({
  paddingBottom: 2,
  borderBottomWidth: theme.borderWidth,
  borderColor: theme.textLowContrast,
}));
const Toolbar = styled(View)({ flexDirection: 'row', justifyContent: 'flex-end' });
