import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { DateTimePickerProps } from './DateTimePicker';
import { DateTimePicker } from './DateTimePicker.web';

const ride = new Date(2027, 4, 20, 14, 32);
const earliest = new Date(2027, 4, 10, 11, 50);
let chosen: Date;

function Card({ mode, locale }: Pick<DateTimePickerProps, 'mode' | 'locale'>) {
  const [value, setValue] = useState(ride);
  return (
    <DateTimePicker
      {...{ mode, value, locale }}
      label="Start"
      minimum={earliest}
      onChange={(next) => {
        chosen = next;
        setValue(next);
      }}
      theme="light"
    />
  );
}

test.each<[string, DateTimePickerProps['mode'], string, string[], Date]>([
  ['a day keeps the time', 'date', 'en', ['Friday, May 21, 2027'], new Date(2027, 4, 21, 14, 32)],
  ['the next month', 'date', 'de', ['Juni 2027', 'Dienstag, 1. Juni 2027'], new Date(2027, 5, 1, 14, 32)],
  [
    'the first day still has a beginning',
    'date',
    'en',
    ['Monday, May 10, 2027'],
    new Date(2027, 4, 10, 14, 32),
  ],
  ['an hour and a minute', 'time', 'en', ['3 PM', '05'], new Date(2027, 4, 20, 15, 5)],
  ['the other half of the day', 'time', 'en', ['AM'], new Date(2027, 4, 20, 2, 32)],
  ['a clock of 24 hours', 'time', 'fr', ['00 h'], new Date(2027, 4, 20, 0, 32)],
])('%s', async (_, mode, locale, pressed, expected) => {
  await render(<Card mode={mode} locale={locale} />);
  for (const name of pressed) fireEvent.press(screen.getByLabelText(name));
  expect(chosen).toEqual(expected);
});

test('what is too early cannot be chosen', async () => {
  await render(<Card mode="date" locale="en" />);
  expect(screen.getByLabelText('Sunday, May 9, 2027')).toBeDisabled();
  expect(screen.getByLabelText('April 2027')).toBeDisabled();
});
