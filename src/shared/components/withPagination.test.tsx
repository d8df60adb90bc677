/*
 * Renders a component wrapped for pages of 50 and copies its props into `paging` at each render,
 * so every check reads the latest values.
 */
import { act, render } from '@testing-library/react-native';
import { type WithPagination, withPagination } from './withPagination';

test('a full answer asks for another page, and any other is the last one', () => {
  let paging = {} as WithPagination;
  const Rooms = withPagination(50)((inputs: WithPagination) => {
    paging = inputs;
    return null;
  });
  const answer = (length: number) => Object.fromEntries(Array.from({ length }, (_, key) => [key, {}]));
  const state = () => [paging.page, paging.hasMorePages];

  render(<Rooms />);
  expect(state()).toEqual([1, true]);
  act(() => paging.setMorePages(answer(50)));
  expect(state()).toEqual([2, true]);
  // More than 50 entries end the paging too: the page stays 2.
  act(() => paging.setMorePages(answer(99)));
  expect(state()).toEqual([2, false]);
  // Resetting returns to page 1 but leaves `hasMorePages` false.
  act(() => paging.resetPagination());
  expect(state()).toEqual([1, false]);
  act(() => paging.setMorePages(null));
  expect(state()).toEqual([1, false]);
});
