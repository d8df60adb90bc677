/*
 * Splits the options into the selected ones, shown as pills that are removed by a press, and the
 * remaining ones, offered in a picker. The selection belongs to the caller: changes go out through
 * `onValueChange` as a new array, and the pills follow only when it comes back as
 * `selectedOptions`. Only the wheel's pending value is kept here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { isWheel } from '@/platform/OptionPicker';
import { Row } from '@/shared/components/layout';
import { Pill } from '@/shared/components/Pill';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { type FormControlSpace, FormControlWrap, InputLabel } from './formControls';
import { Picker, type PickerOption } from './Picker';

interface MultiSelectPickerProps<Option> extends FormControlSpace {
  options: readonly Option[];
  selectedOptions: readonly Option[];
  onValueChange: (options: Option[]) => void;
  label?: string;
  subtext?: string;
  /** The dropdown's placeholder, which invites riders to select another option. */
  dropdownLabel?: string;
  onShowHelp?: () => void;
}

/** Selects several options. The selected ones are shown above the dropdown with the remaining ones. */
export function MultiSelectPicker<Option extends PickerOption>(props: MultiSelectPickerProps<Option>) {
  const { options, selectedOptions, onValueChange, label, subtext, onShowHelp, ...space } = props;
  const { dropdownLabel = I18n.t('client.components.multiSelectPicker.defaultSelectOption') } = props;
  // On a wheel, options are selected while it turns. The one selected when it is closed counts.
  const [pending, setPending] = useState('');

  const without = (value: string) => selectedOptions.filter((option) => option.value !== value);
  // Options are compared by `value`, so the objects in the two lists may differ. With a, b and c
  // offered and b selected, a and c remain.
  const remaining = options.filter(({ value }) => !selectedOptions.some((option) => option.value === value));

  // New options go to the end: with b selected, adding c gives b, c. When a wheel closes on a
  // value that no remaining option has, the callback still runs, with an unchanged copy.
  function add(value: string) {
    const option = remaining.find((candidate) => candidate.value === value);
    onValueChange(option ? [...selectedOptions, option] : [...selectedOptions]);
    // The option just added leaves `remaining`, so the picker returns to its placeholder.
    setPending('');
  }

  return (
    <FormControlWrap {...space}>
      <InputLabel onShowHelp={onShowHelp}>{label}</InputLabel>
      <SelectedOptions transparent wrap>
        {selectedOptions.map(({ value, label: title }) =>
          value && title ? (
            <Cell key={value}>
              <Pill removeable active size="sm" title={title} onPress={() => onValueChange(without(value))} />
            </Cell>
          ) : null,
        )}
      </SelectedOptions>
      <Picker
        accessibilityLabel={label}
        placeholder={dropdownLabel}
        subtext={subtext}
        options={remaining}
        selectedValue={pending}
        onValueChange={isWheel ? setPending : add}
        onClosePicker={isWheel ? () => add(pending) : undefined}
      />
    </FormControlWrap>
  );
}

const SelectedOptions = styled(Row)({ marginBottom: spacing(1) });
const Cell = styled(View)({ paddingHorizontal: spacing(0.5), paddingBottom: spacing(1) });
