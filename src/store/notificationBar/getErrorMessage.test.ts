import { API_TIMEOUT_MS } from '@/api/apiTimeout';
import { getErrorMessage } from './getErrorMessage';

const answer = (status?: number, words?: string) => ({
  message: `Request failed with status code ${status}`,
  response: { status, headers: { 'x-user-error-message': words } },
});

test.each([
  [undefined, undefined],
  ['', undefined],
  ['Pick a date', 'Pick a date'],
  [answer(404, 'This club is closed'), 'This club is closed'],
  [answer(401), "We couldn't find those credentials"],
  [answer(403), 'No token provided - something wrong with authentication'],
  [answer(404), 'Resource Not Found'],
  [answer(500), "Something went wrong. We've been informed of the issue."],
  [answer(), undefined],
  [new Error(`timeout of ${API_TIMEOUT_MS}ms exceeded`), 'Something went wrong, please try again'],
  [new Error('timeout of 20000ms exceeded'), 'timeout of 20000ms exceeded'],
  [{ code: 7 }, undefined],
])('%j is told as %j', (error, text) => {
  expect(getErrorMessage(error)).toBe(text);
});
