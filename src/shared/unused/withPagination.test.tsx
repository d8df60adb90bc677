/*
 * Follows the page count through full, partial and empty results, with 50 entries to a page.
 */
import { act, render } from '@testing-library/react-native';
import { type WithPagination, withPagination } from './withPagination';

test('a full page requests another one, and any other is the last', () => {
  let paging = {} as WithPagination;
  const Rooms = withPagination(50)((inputs: WithPagination) => {
    // Keeps the props of the latest render, so each step calls current functions.
    paging = inputs;
    return null;
  });
  const entries = (length: number) => Object.fromEntries(Array.from({ length }, (_, key) => [key, {}]));
  const state = () => [paging.page, paging.hasMorePages];

  render(<Rooms />);
  expect(state()).toEqual([1, true]);
  act(() => paging.setMorePages(entries(50)));
  expect(state()).toEqual([2, true]);
  // Page 2 is full at 100 entries in total, so 99 end the list.
  act(() => paging.setMorePages(entries(99)));
  expect(state()).toEqual([2, false]);
  // A reset returns to page 1 but leaves `hasMorePages` as it was.
  act(() => paging.resetPagination());
  expect(state()).toEqual([1, false]);
  act(() => paging.setMorePages(null));
  expect(state()).toEqual([1, false]);
});
