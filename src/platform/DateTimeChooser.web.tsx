import { type CSSProperties, useState } from 'react';
import { useColorScheme } from 'react-native';
import type { DateTimeChooserProps } from './DateTimeChooser';
import { withinRange } from './dateTimeRange';
import { dialogFonts, dialogSizes, useDialogTheme } from './dialogs/dialogTheme';
import { useTextScale } from './texts';

export type { DateTimeChooserProps } from './DateTimeChooser';

const inputTypes = { date: 'date', time: 'time', datetime: 'datetime-local' } as const;

/**
 * The browser's own field. While the rider types, it holds half-written moments (the year 2 on the way to
 * 2027): those outside the range wait, and are moved into it when the rider leaves the field.
 */
export function DateTimeChooser(props: DateTimeChooserProps) {
  const { value, mode, minimum, maximum, label, onChange, theme } = props;
  const colors = useDialogTheme(theme);
  const system = useColorScheme();
  const fontSize = 17 * useTextScale();
  const [typed, setTyped] = useState<string>();

  function onInput(text: string) {
    setTyped(text);
    const allowed = nearestAllowed(text, props);
    if (allowed && write(allowed, mode) === text) onChange(allowed);
  }

  function onBlur() {
    setTyped(undefined);
    const allowed = typed && nearestAllowed(typed, props);
    if (allowed && write(allowed, mode) !== typed) onChange(allowed);
  }

  return (
    <input
      type={inputTypes[mode]}
      aria-label={label}
      value={typed ?? write(value, mode)}
      // A time has no day of its own that a limit could be compared with.
      min={minimum && mode !== 'time' ? write(minimum, mode) : undefined}
      max={maximum && mode !== 'time' ? write(maximum, mode) : undefined}
      onChange={(event) => onInput(event.target.value)}
      onBlur={onBlur}
      style={{
        ...fieldStyle,
        fontSize,
        color: colors.text,
        backgroundColor: colors.field,
        colorScheme: theme ?? system ?? 'light',
      }}
    />
  );
}

/** The local moment in the form of such fields: "2027-05-01T09:30", or its part. */
function write(moment: Date, mode: DateTimeChooserProps['mode']): string {
  const two = (part: number) => String(part).padStart(2, '0');
  const year = String(moment.getFullYear()).padStart(4, '0');
  const date = `${year}-${two(moment.getMonth() + 1)}-${two(moment.getDate())}`;
  const time = `${two(moment.getHours())}:${two(moment.getMinutes())}`;
  return { date, time, datetime: `${date}T${time}` }[mode];
}

function nearestAllowed(text: string, props: DateTimeChooserProps): Date | undefined {
  const { mode, value } = props;
  const moment = read(text, mode, value);
  if (!moment) return undefined;
  const moved = withinRange(moment, props);
  // A date that was moved keeps its time, unless that lies outside as well.
  return withinRange(read(write(moved, mode), mode, value) ?? moved, props);
}

/** What the field leaves out, a date's time or a time's date, stays as it is in `current`. */
function read(text: string, mode: DateTimeChooserProps['mode'], current: Date): Date | undefined {
  if (!text) return undefined;
  const whole = {
    date: `${text}T${write(current, 'time')}`,
    time: `${write(current, 'date')}T${text}`,
    datetime: text,
  }[mode];
  const moment = new Date(whole);
  return Number.isNaN(moment.getTime()) ? undefined : moment;
}

const fieldStyle: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  minHeight: dialogSizes.target,
  padding: '0 12px',
  border: 0,
  borderRadius: dialogSizes.radius,
  ...dialogFonts.regular,
};
