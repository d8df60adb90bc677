import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { TimeAgo } from './TimeAgo';

test('the text is updated while it is shown', () => {
  const now = Date.now();
  render(
    <>
      <Text>
        <TimeAgo time={now - 60_000} />
      </Text>
      <Text>
        <TimeAgo time={new Date(now - 3_600_000)} hideAgo interval={null} />
      </Text>
      <Text>
        <TimeAgo time={now + 90_000} />
      </Text>
    </>,
  );
  screen.getByText('1 minute ago');
  screen.getByText('1 hour');
  screen.getByText('Now');
  act(() => jest.advanceTimersByTime(120_000));
  screen.getByText('3 minutes ago');
  screen.getByText('1 hour');
  screen.getByText('30 seconds ago');
});

test.each([5_000, -1_000])(
  'a new time is compared with the clock as it is then: %i ms after the last',
  (later) => {
    const text = (time: number) => (
      <Text>
        <TimeAgo time={time} />
      </Text>
    );
    const { rerender } = render(text(Date.now()));
    const time = Date.now() + later;
    act(() => jest.advanceTimersByTime(50_000 + later));
    rerender(text(time));
    screen.getByText('50 seconds ago');
  },
);

test('an older entry does not read younger than one that appears later', () => {
  const now = Date.now();
  const entries = (...ages: number[]) => (
    <View>
      {ages.map((age) => (
        <Text key={age}>
          <TimeAgo time={now - age} />
        </Text>
      ))}
    </View>
  );
  const { rerender } = render(entries(85_000));
  act(() => jest.advanceTimersByTime(20_000));
  rerender(entries(80_000, 85_000));
  expect(screen.getAllByText('1 minute ago')).toHaveLength(2);
});
