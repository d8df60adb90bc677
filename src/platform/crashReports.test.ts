/*
 * Runs the crash reporter against a mocked SDK: first without an address, then with an SDK that
 * throws. The order matters, since the reporter keeps the SDK once `init` has loaded it.
 */
import * as Sentry from '@sentry/react-native';
import { crashReports } from './crashReports';

jest.mock('@sentry/react-native', () => ({ init: jest.fn(), captureException: jest.fn() }));

test('nothing is sent before there is an address', () => {
  crashReports.init('');
  crashReports.captureException(new Error('early'));
  expect(Sentry.captureException).not.toHaveBeenCalled();
});

test('a failing report causes no failure, and breadcrumbs of requests contain nothing about the rider', () => {
  jest.mocked(Sentry.captureException).mockImplementation(() => {
    throw new Error('broken');
  });
  crashReports.init('https://key@reports.example.com/1');
  crashReports.captureException(new Error('real'), { fingerprint: ['a'], extras: { b: 1 } });
  expect(Sentry.captureException).toHaveBeenCalledWith(
    new Error('real'),
    expect.objectContaining({ fingerprint: ['a'], extra: { b: 1 } }),
  );

  // An empty address returns before it reaches the SDK, so the first recorded call is this test's,
  // and its options hold the two hooks.
  const { beforeBreadcrumb, beforeSend } = jest.mocked(Sentry.init).mock.calls[0]?.[0] ?? {};
  const url = 'https://maps.example/matching/v5/cycling/14.51,46.05?key=secret';
  const redacted = '/matching/v5/cycling/:id';
  expect(beforeBreadcrumb?.({ category: 'xhr', data: { url, method: 'PUT' } })).toEqual({
    category: 'xhr',
    data: { url: redacted, method: 'PUT' },
  });
  expect(beforeBreadcrumb?.({ category: 'console', message: 'A response' })).toBeNull();
  // Has the shape of an event for a thrown value that is no `Error`. `toEqual` ignores keys that
  // are undefined, so `type` needs no counterpart below.
  const uncaught = {
    type: undefined,
    exception: { values: [{ value: `No response from ${url}` }] },
    extra: { __serialized__: { response: 'A whole ride' } },
  };
  expect(beforeSend?.(uncaught, {})).toEqual({
    exception: { values: [{ value: `No response from ${redacted}` }] },
    extra: {},
  });
});
