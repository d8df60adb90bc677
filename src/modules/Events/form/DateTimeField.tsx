/*
 * Shows a labelled row with a date part and a time part, and lets the rider change either.
 * Pressing a part opens the platform's own dialog where there is one, and `DatePickerModal`
 * otherwise. Both routes end in `onChange` with a complete time in milliseconds, or without any
 * call if the rider cancels. The value itself belongs to the parent, so this component keeps no
 * more than which modal is open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { IconNames } from '@/model/drawings';
import { openDateTimeDialog } from '@/platform/dateTimeDialog';
import { Touchable } from '@/shared/components/Touchable';
import { FieldButton } from '@/shared/forms/FieldButton';
import { InputLabel, SubInput } from '@/shared/forms/formControls';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';
import { DatePickerModal, type SelectedTab } from './DatePickerModal';

interface Props {
  label: string;
  /** Milliseconds since 1970, as all times here. */
  value: number | null;
  /** The earliest selectable value, and the suggestion for an empty field. */
  minimum: number;
  /**
   * Shown below the field, and also changes the colour of its border.
   */
  errorMessage?: string;
  /**
   * Blocks both parts and hides the clear button, so the value cannot be changed in any way.
   */
  disabled?: boolean;
  /**
   * Receives the whole date and time, even if the rider pressed just one of the parts.
   */
  onChange: (value: number) => void;
  /** Set for optional fields. */
  onClear?: () => void;
}

/**
 * One pressable part for each mode, with the pattern that shows its share of the value.
 */
const parts = [
  { mode: 'date', icon: IconNames.Calendar, pattern: 'PP' },
  { mode: 'time', icon: IconNames.Time, pattern: 'p' },
] as const;

/** A form field for a date and a time. Each can be pressed by itself. */
export function DateTimeField({ label, value, minimum, errorMessage, disabled, onChange, onClear }: Props) {
  // Undefined while no modal is open. It is set only where the platform offers no dialog.
  const [openMode, setOpenMode] = useState<SelectedTab>();
  const formatDate = useFormatDate();
  const theme = useTheme();
  // An empty field opens at the minimum, but stays empty until the rider confirms: with a minimum
  // of 5000 and no value, the picker starts at 5000 and cancelling leaves null.
  const start = value ?? minimum;

  async function open(mode: SelectedTab) {
    // `openDateTimeDialog` is itself undefined on platforms without such a dialog, hence the check
    // of the function and not of a result.
    if (!openDateTimeDialog) return setOpenMode(mode);
    const chosen = await openDateTimeDialog({ mode, value: new Date(start), minimum: new Date(minimum) });
    if (chosen) onChange(chosen.getTime());
  }

  return (
    <View>
      <InputLabel>{label}</InputLabel>
      <Parts style={{ borderColor: errorMessage ? theme.textWarning : theme.textLowContrast }}>
        {parts.map(({ mode, icon, pattern }) => {
          // An empty field shows no text, so its accessibility label names the part, date or time,
          // instead of a value.
          const text = value === null ? '' : formatDate(value, pattern);
          return (
            <Part
              key={mode}
              accessibilityRole="button"
              accessibilityLabel={`${label}, ${text || I18n.t(`client.components.datePicker.${mode}`)}`}
              disabled={disabled}
              onPress={() => open(mode).catch(logger.error)}
              style={{ opacity: disabled ? 0.5 : 1 }}
            >
              <Icon name={icon} size={24} color={theme.textButtonPrimary} />
              <Value>{text}</Value>
            </Part>
          );
        })}
        {onClear && value !== null && !disabled && (
          <ClearButtonContainer>
            <FieldButton
              icon={IconNames.X}
              label={I18n.t('client.components.formInput.clear')}
              onPress={onClear}
            />
          </ClearButtonContainer>
        )}
      </Parts>
      <SubInput errorMessage={errorMessage} />
      {openMode && (
        <DatePickerModal
          label={label}
          value={start}
          minDate={minimum}
          initTab={openMode}
          onClose={(chosen) => {
            // Closing unmounts the modal, so the next opening starts from the current value and
            // the part pressed then.
            setOpenMode(undefined);
            // Compared with undefined because 0 is a valid time, the start of 1970, and must not
            // count as a cancellation.
            if (chosen !== undefined) onChange(chosen);
          }}
        />
      )}
    </View>
  );
}

const Parts = styled(View)({ flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 });
/** Positioned absolutely, so that the times are aligned with and without the button. */
const ClearButtonContainer = styled(View)({ position: 'absolute', right: 0 });
/**
 * Both parts take an equal share of the row, and the minimum height keeps them easy to press.
 */
const Part = styled(Touchable)({
  flexDirection: 'row',
  alignItems: 'center',
  flex: 1,
  gap: spacing(1),
  minHeight: 44,
});
/**
 * May shrink, so that a long date stays beside its icon within the part.
 */
const Value = styled(Body)({ flexShrink: 1, fontSize: 16, lineHeight: 20, marginBottom: 0 });
