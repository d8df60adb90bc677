/*
 * Draws a month as a grid of day buttons under a row of weekday initials. The month shown is the
 * component's own state, while the chosen day belongs to the parent, which gets a new date through
 * `onChange`. Paging therefore changes no value, and a new `value` does not turn the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DateTimePickerProps } from '../DateTimePicker';
import { withinRange } from '../dateTimeRange';
import { type DialogTheme, dialogFonts, dialogSizes, useDialogTheme } from '../dialogs/dialogTheme';
import { LightTouchable } from '../lightViews';
import { Text } from '../texts';
import { Choices } from './Choices';

const WEEK = 7;

/** Shows one month, with buttons for the previous and the next one. */
export function Calendar({
  value,
  minimum,
  label,
  locale,
  theme: scheme,
  onChange,
}: Omit<DateTimePickerProps, 'mode'>) {
  const theme = useDialogTheme(scheme);
  const [month, setMonth] = useState(() => new Date(value.getFullYear(), value.getMonth()));
  // `Date` carries months over the year's end: December plus one is January of the next year.
  // `month` is always a first day, so no short month is skipped.
  const monthAfter = (months: number) => new Date(month.getFullYear(), month.getMonth() + months);
  const nameOf = (date: Date) => date.toLocaleDateString(locale, { month: 'long', year: 'numeric' });

  const firstDay = firstDayOfWeek(locale);
  const weekdays = Array.from({ length: WEEK }, (_, day) =>
    // 1 October 2023 was a Sunday.
    new Date(2023, 9, 1 + firstDay + day).toLocaleDateString(locale, { weekday: 'narrow' }),
  );
  // Day 0 of the next month is the last day of this one: for February 2024 it gives 29.
  const dayCount = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  const days = Array.from({ length: dayCount }, (_, index) => {
    // The copy keeps the time of day. Year, month and day are set together, since a 31st would
    // otherwise spill over into the next month on the way.
    const day = new Date(value);
    day.setFullYear(month.getFullYear(), month.getMonth(), index + 1);
    return {
      text: String(index + 1),
      label: day.toLocaleDateString(locale, { dateStyle: 'full' }),
      isSelected: isSameDay(day, value),
      isDisabled: minimum && day < minimum && !isSameDay(day, minimum),
      // The minimum's own day stays enabled, though its time may be too early. With a minimum of
      // 14:30 on the 10th and a value at 09:00, choosing the 10th gives 14:30.
      onSelect: () => onChange(withinRange(day, { minimum })),
    };
  });
  // Empty cells before the 1st. In a week that starts on Monday (1), a month that starts on Sunday
  // (0) needs (0 - 1 + 7) % 7 = 6.
  const blankCount = (month.getDay() - firstDay + WEEK) % WEEK;

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        <MonthButton
          symbol="‹"
          label={nameOf(monthAfter(-1))}
          isDisabled={minimum && month <= minimum}
          theme={theme}
          onPress={() => setMonth(monthAfter(-1))}
        />
        <Text aria-live="polite" style={[styles.month, { color: theme.text }]}>
          {nameOf(month)}
        </Text>
        <MonthButton
          symbol="›"
          label={nameOf(monthAfter(1))}
          theme={theme}
          onPress={() => setMonth(monthAfter(1))}
        />
      </View>
      <View aria-hidden style={styles.weekdays}>
        {weekdays.map((weekday, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two days may begin with the same letter
          <Text key={index} style={[styles.weekday, { color: theme.subtleText }]}>
            {weekday}
          </Text>
        ))}
      </View>
      <Choices
        label={label}
        columns={WEEK}
        theme={theme}
        choices={[...Array(blankCount).fill(undefined), ...days]}
      />
    </View>
  );
}

interface MonthButtonProps {
  symbol: string;
  /** The name of the month that the button opens. */
  label: string;
  /**
   * Set on the back button once the month shown begins at or before the minimum, as every earlier
   * day is then too early.
   */
  isDisabled?: boolean;
  theme: DialogTheme;
  onPress: () => void;
}

const MonthButton = ({ symbol, label, isDisabled, theme, onPress }: MonthButtonProps) => (
  <LightTouchable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={isDisabled}
    onPress={onPress}
    style={styles.monthButton}
  >
    <Text style={[styles.symbol, { color: theme.action, opacity: isDisabled ? 0.35 : 1 }]}>{symbol}</Text>
  </LightTouchable>
);

const isSameDay = (one: Date, other: Date) => one.toDateString() === other.toDateString();

/** 0 is Sunday. Browsers without `getWeekInfo` use Monday, as most of our languages do. */
function firstDayOfWeek(locale: string): number {
  // Taken from the prototype, the method needs `call` to get its locale. It counts Sunday as 7,
  // which the remainder turns into 0.
  const { getWeekInfo } = Intl.Locale.prototype as { getWeekInfo?: () => { firstDay: number } };
  return (getWeekInfo?.call(new Intl.Locale(locale)).firstDay ?? 1) % WEEK;
}

const styles = StyleSheet.create({
  // The height of a month with six weeks, so that nothing below moves.
  calendar: { height: 8 * dialogSizes.target - 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  month: { ...dialogFonts.bold, fontSize: 16 },
  monthButton: {
    width: dialogSizes.target,
    height: dialogSizes.target,
    alignItems: 'center',
    justifyContent: 'center',
  },
  symbol: { ...dialogFonts.regular, fontSize: 30, lineHeight: 34 },
  weekdays: { flexDirection: 'row', height: 28, alignItems: 'center' },
  weekday: { ...dialogFonts.regular, flex: 1, fontSize: 13, textAlign: 'center' },
});
