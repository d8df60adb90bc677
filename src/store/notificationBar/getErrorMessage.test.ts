import { RequestFailure } from '@/api/http';
import { getErrorMessage, getServerMessage } from './getErrorMessage';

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
])('%j is told as %j', (error, text) => {
  expect(getErrorMessage(error)).toBe(text);
});

test('the server is heard through an error that another one has caused', () => {
  const refusal = new Error('Please try again', { cause: answer(403, 'You are banned') });
  expect(getServerMessage(refusal)).toBe('You are banned');
});
