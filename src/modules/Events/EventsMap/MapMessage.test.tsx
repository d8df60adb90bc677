/*
 * Mounts the message through `renderInApp` and looks up its texts on screen. The first test varies
 * the event count. The second keeps one mounted instance and steps through loading states on
 * Jest's fake clock.
 */
import { act, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../test/render';
import { MapMessage } from './MapMessage';
import type { LoadingState } from './useEventLoader';

test.each([
  [199, '199 events'],
  [200, '200+ events'],
])('with %i events in view it shows "%s"', (eventCount, text) => {
  renderInApp(
    <MapMessage
      state="loaded"
      eventCount={eventCount}
      areCardsShown={false}
      onOpen={() => {}}
      onReload={() => {}}
    />,
  );
  screen.getByText(text);
});

test('loading is shown only when it takes a while', () => {
  const message = (state: LoadingState) => (
    <MapMessage state={state} eventCount={1} areCardsShown={false} onOpen={() => {}} onReload={() => {}} />
  );
  // `act` flushes the state updates that timers cause, so the next query sees the finished render.
  const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  // `queryByText` returns null for a missing text, where `getByText` would throw.
  const isLoadingShown = () => screen.queryByText('Loading...') !== null;

  const { rerender } = renderInApp(message('loaded'));
  // The three waits add up to 1497 ms, but no single state lasts longer than 499 ms.
  for (const state of ['loading', 'loaded', 'loading'] as const) {
    rerender(message(state));
    advance(499);
    expect(isLoadingShown()).toBe(false);
  }
  // This millisecond completes 500 ms in the last 'loading' state.
  advance(1);
  expect(isLoadingShown()).toBe(true);
  rerender(message('loaded'));
  advance(500);
  expect(isLoadingShown()).toBe(false);
});
