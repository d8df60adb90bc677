import { act, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../test/render';
import { MapMessage } from './MapMessage';
import type { LoadingState } from './useEventLoader';

test('only loading that takes a while is worth a word', () => {
  const message = (state: LoadingState) => (
    <MapMessage state={state} eventCount={1} areCardsShown={false} onOpen={() => {}} onReload={() => {}} />
  );
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  const isLoadingShown = () => screen.queryByText('Loading...') !== null;

  const { rerender } = renderInApp(message('loaded'));
  for (const state of ['loading', 'loaded', 'loading'] as const) {
    rerender(message(state));
    pass(499);
    expect(isLoadingShown()).toBe(false);
  }
  pass(1);
  expect(isLoadingShown()).toBe(true);
  rerender(message('loaded'));
  pass(500);
  expect(isLoadingShown()).toBe(false);
});
