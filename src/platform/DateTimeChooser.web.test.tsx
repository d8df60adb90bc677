/*
 * Types texts into the chooser's input and compares the chosen date twice: while typing, and after
 * the field loses focus.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { DateTimeChooser, type DateTimeChooserProps } from './DateTimeChooser.web';

/**
 * Months count from 0, so 4 is May: the ride is on 20 May 2027 at 9:30.
 */
const ride = new Date(2027, 4, 20, 9, 30);
const earliest = new Date(2027, 4, 10, 12, 0);

/**
 * Feeds each choice back as `value`, as a real form would, and reports it through the effect.
 */
function Form({ mode, onChange }: Pick<DateTimeChooserProps, 'mode' | 'onChange'>) {
  const [value, setValue] = useState(ride);
  useEffect(() => onChange(value), [value, onChange]);
  return <DateTimeChooser label="Start" mode={mode} value={value} minimum={earliest} onChange={setValue} />;
}

type Mode = DateTimeChooserProps['mode'];

// For example, '2027-05-10' keeps the ride's 9:30, which lies before the minimum of 12:00, so
// `earliest` is expected at once. '2026-06-01' leaves the ride unchanged until blur.
test.each<[Mode, string[], Date, Date]>([
  ['date', ['2027-06-01'], new Date(2027, 5, 1, 9, 30), new Date(2027, 5, 1, 9, 30)],
  // The year on its way from 2 to 2028, and a field that is empty in between.
  ['date', ['0002-06-01', '', '2028-06-01'], new Date(2028, 5, 1, 9, 30), new Date(2028, 5, 1, 9, 30)],
  ['date', ['2026-06-01'], ride, earliest],
  // The first day allows only its afternoon.
  ['date', ['2027-05-10'], earliest, earliest],
  ['time', ['17:45'], new Date(2027, 4, 20, 17, 45), new Date(2027, 4, 20, 17, 45)],
  ['datetime', ['2027-05-10T11:00'], ride, earliest],
])('a %s typed as %j', async (mode, typed, whileTyping, afterwards) => {
  let chosen = ride;
  const choose = (value: Date) => {
    chosen = value;
  };
  await render(<Form mode={mode} onChange={choose} />);
  // A function, because the props have to be read afresh after every render.
  const field = () => screen.UNSAFE_getByType('input' as never).props;

  for (const text of typed) await act(async () => field().onChange({ target: { value: text } }));
  expect(field().value).toBe(typed.at(-1));
  expect(chosen).toEqual(whileTyping);
  await act(async () => field().onBlur());
  expect(chosen).toEqual(afterwards);
});
