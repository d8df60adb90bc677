/** @localServices */
import { inspect } from 'node:util';
import * as Sentry from '@sentry/react-native';
import { http } from '@/api/http';
import { v1ApiUrl } from '@/api/urls';
import { Logger } from './logger';
import { ConsoleTransport, SentryTransport } from './logTransports';

jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  addBreadcrumb: jest.fn(),
  captureException: jest.fn(),
}));

test('a tag marks the next message only', () => {
  const transport = { log: jest.fn() };
  const logger = new Logger({ transports: [transport] });
  const error = new Error('flat tyre');
  logger.tag('garage').error(error);
  // Passed on, as to a `catch`.
  const { warn } = logger;
  warn('rain');
  expect(transport.log.mock.calls).toEqual([
    ['error', error, 'garage'],
    ['warn', 'rain', undefined],
  ]);
});

test('passwords, tokens and keys of a request never get out', async () => {
  const written = jest.spyOn(console, 'error').mockImplementation();
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  const logger = new Logger({
    transports: [
      new ConsoleTransport(),
      new SentryTransport({ SENTRY_KEY: 'https://reports.example.com/1' }),
    ],
  });
  const url = `${v1ApiUrl}/users?key=SECRET-key`;
  const body = { password: 'SECRET-password' };
  const headers = { 'x-access-token': 'SECRET-token' };
  const failure = await http.post(url, body, { headers }).catch((error: unknown) => error);
  // The errors of other HTTP clients contain the whole request.
  const verboseError = Object.assign(new Error('Refused'), { config: { url, headers, data: body } });

  for (const message of [
    failure,
    verboseError,
    new Error(`No response from ${url}`, { cause: verboseError }),
    `Gave up ${url}`,
    { body },
  ]) {
    logger.error(message);
    logger.warn(message);
  }

  const { captureException, addBreadcrumb } = jest.mocked(Sentry);
  const reported = [written, warned, captureException, addBreadcrumb].map(({ mock }) => mock.calls);
  expect(inspect(reported, { depth: null, showHidden: true })).not.toContain('SECRET');
  expect(written.mock.calls[0]).toEqual([
    'RequestFailure: Request failed with status code 422 (422 /api/v1/users incomplete)',
  ]);
  expect(captureException.mock.calls[0]).toEqual([
    expect.objectContaining({
      message: 'Request failed with status code 422',
      stack: expect.stringContaining('at '),
    }),
    { extra: { status: 422, path: '/api/v1/users', serverError: 'incomplete' }, tags: {} },
  ]);
});
