/*
 * Checks which text is shown for errors of different kinds, and that the server's own message is
 * found even inside a cause.
 */
import { RequestFailure } from '@/api/http';
import { getErrorMessage, getServerMessage } from './getErrorMessage';

/**
 * Without arguments there is still a `response`, so `refusal()` ends at the missing status and its
 * `message` is not shown.
 */
const refusal = (status?: number, message?: string) => ({
  message: `Request failed with status code ${status}`,
  response: { status, headers: { 'x-user-error-message': message } },
});

// A server message wins over the status: 404 with the header gives that text, 404 alone the
// general one. The last two cases expect nothing, which holds only while
// `SET_FALLBACK_ERROR_MESSAGE` is off.
test.each([
  [undefined, undefined],
  ['', undefined],
  ['Pick a date', 'Pick a date'],
  [refusal(404, 'This club is closed'), 'This club is closed'],
  [refusal(401), "We couldn't find those credentials"],
  [refusal(403), 'No token provided - something wrong with authentication'],
  [refusal(404), 'Resource Not Found'],
  [refusal(500), "Something went wrong. We've been informed of the issue."],
  [refusal(), undefined],
  [new RequestFailure('Network Error', '/actions', 'ERR_NETWORK'), 'No connection to Brumo'],
  [
    new RequestFailure('Request aborted', '/actions', 'ECONNABORTED'),
    'Something went wrong, please try again',
  ],
  [new Error('timeout of 20000ms exceeded'), 'Something went wrong, please try again'],
  [new Error('The file is too large'), 'The file is too large'],
  [
    new Error("Call to function 'Ride.start' has been rejected.\n→ Caused by: Not allowed"),
    'Something went wrong, please try again',
  ],
  [new Error('Firebase: Error (auth/internal-error).'), 'Something went wrong, please try again'],
  [{ code: 7 }, undefined],
  [new Error(), undefined],
])('%j is shown as %j', (error, text) => {
  expect(getErrorMessage(error)).toBe(text);
});

test("finds the server's message in the cause of an error", () => {
  // The outer error has no `response`, so the search goes on in its cause.
  const error = new Error('Please try again', { cause: refusal(403, 'You are banned') });
  expect(getServerMessage(error)).toBe('You are banned');
});
