/*
 * Renders the boundary around a component that throws and checks what the rider is left with. The
 * store change after the failure would let the component render again, so the apology that is
 * still found afterwards proves that the page stays.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import * as links from '@/platform/links';
import { actionCreators } from '@/store/bootSlice';
import { useAppSelector } from '@/store/hooks';
import { allowLogged } from '../../test/logged';
import { renderInApp } from '../../test/render';
import { ErrorBoundary } from './ErrorBoundary';

const failure = new Error('The piston is stuck');

/**
 * Throws until the store's link is 'oil'. Reading the link through the selector would let a later
 * dispatch repair it.
 */
function Engine(): null {
  if (useAppSelector(({ boot }) => boot.dynamicLink) !== 'oil') throw failure;
  return null;
}

it('stays on the error page, reports the error once, and shows contacts', () => {
  allowLogged('The piston is stuck');
  const logError = jest.spyOn(logger, 'error').mockReturnValue();
  const open = jest.spyOn(links, 'openURL').mockResolvedValue();

  const { store } = renderInApp(
    <ErrorBoundary>
      <Engine />
    </ErrorBoundary>,
  );
  store.dispatch(actionCreators.setDynamicLink('oil'));

  expect(logError.mock.calls).toEqual([[failure]]);
  screen.getByText(/experiencing some engine difficulties/);
  // Presses the links in page order, which is the order of the expected addresses.
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(open.mock.calls).toEqual([
    ['mailto:support@brumo.example'],
    ['https://facebook.brumo.example'],
    ['https://instagram.brumo.example'],
  ]);
});
