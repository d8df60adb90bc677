import { StyleSheet, View } from 'react-native';
import type { DateTimePickerProps } from '../DateTimePicker';
import { withinRange } from '../dateTimeRange';
import { type DialogTheme, dialogFonts, dialogSizes, useDialogTheme } from '../dialogs/dialogTheme';
import { Text } from '../texts';
import { Choices } from './Choices';

const HALF_DAY = 12;

/** Buttons for all hours, and for the minutes in steps of five. */
export function Clock({
  value,
  minimum,
  locale,
  theme: scheme,
  onChange,
}: Omit<DateTimePickerProps, 'mode'>) {
  const theme = useDialogTheme(scheme);
  const isTwelveHour = new Intl.DateTimeFormat(locale, { hour: 'numeric' }).resolvedOptions().hour12 === true;
  const hour = value.getHours();
  const halfDayStart = hour - (hour % HALF_DAY);

  const at = (hours: number, minutes: number) => {
    const moment = new Date(value);
    moment.setHours(hours, minutes, 0, 0);
    return moment;
  };
  /**
   * The choice is disabled if `latest`, the last moment that it contains, is too early. If only `moment` is,
   * `onChange` gets the earliest allowed time.
   */
  const toChoice = (moment: Date, latest = moment) => ({
    isDisabled: minimum && latest < minimum,
    onSelect: () => onChange(withinRange(moment, { minimum })),
  });
  const toDayPeriodChoice = (start: number) => ({
    ...toChoice(at(start + (hour % HALF_DAY), value.getMinutes()), at(start + HALF_DAY - 1, 59)),
    text: dayPeriodName(locale, start),
    isSelected: start === halfDayStart,
  });
  const toHourChoice = (hours: number) => ({
    ...toChoice(at(hours, value.getMinutes()), at(hours, 59)),
    text: isTwelveHour ? String(hours % HALF_DAY || HALF_DAY) : String(hours).padStart(2, '0'),
    label: atHour(hours).toLocaleTimeString(locale, { hour: 'numeric' }),
    isSelected: hours === hour,
  });
  const toMinuteChoice = (minutes: number) => ({
    ...toChoice(at(hour, minutes)),
    text: String(minutes).padStart(2, '0'),
    isSelected: minutes === value.getMinutes(),
  });

  const names = new Intl.DisplayNames(locale, { type: 'dateTimeField' });
  const parts = [
    ...(isTwelveHour
      ? [{ field: 'dayPeriod', columns: 2, choices: [0, HALF_DAY].map(toDayPeriodChoice) }]
      : []),
    {
      field: 'hour',
      columns: 6,
      choices: Array.from({ length: isTwelveHour ? HALF_DAY : 24 }, (_, index) =>
        toHourChoice(isTwelveHour ? halfDayStart + index : index),
      ),
    },
    {
      field: 'minute',
      columns: 6,
      choices: Array.from({ length: 12 }, (_, step) => toMinuteChoice(5 * step)),
    },
  ];
  return (
    <View style={styles.clock}>
      {parts.map(({ field, ...part }) => (
        <Part key={field} name={names.of(field) ?? field} theme={theme} {...part} />
      ))}
    </View>
  );
}

interface PartProps {
  name: string;
  columns: number;
  choices: Parameters<typeof Choices>[0]['choices'];
  theme: DialogTheme;
}

const Part = ({ name, ...choices }: PartProps) => (
  <View>
    <Text aria-hidden style={[styles.name, { color: choices.theme.subtleText }]}>
      {name}
    </Text>
    <Choices label={name} {...choices} />
  </View>
);

/**
 * Formats hours on a fixed day: on the day when clocks go forward, one hour doesn't exist and would get the
 * name of the next.
 */
const atHour = (hour: number) => new Date(2023, 0, 1, hour);

const dayPeriodName = (locale: string, hour: number): string =>
  new Intl.DateTimeFormat(locale, { hour: 'numeric' })
    .formatToParts(atHour(hour))
    .find(({ type }) => type === 'dayPeriod')?.value ?? '';

const styles = StyleSheet.create({
  // The same height as the calendar, since the rider switches between the two.
  clock: { height: 8 * dialogSizes.target - 16, justifyContent: 'space-evenly' },
  name: { ...dialogFonts.regular, fontSize: 13, textAlign: 'center', textTransform: 'capitalize' },
});
