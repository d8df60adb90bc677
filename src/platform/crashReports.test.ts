import * as Sentry from '@sentry/react-native';
import { crashReports } from './crashReports';

jest.mock('@sentry/react-native', () => ({ init: jest.fn(), captureException: jest.fn() }));

test('nothing is sent before there is an address', () => {
  crashReports.init('');
  crashReports.captureException(new Error('early'));
  expect(Sentry.captureException).not.toHaveBeenCalled();
});

test('a failing report causes no failure, and requests are noted without their query', () => {
  jest.mocked(Sentry.captureException).mockImplementation(() => {
    throw new Error('broken');
  });
  crashReports.init('https://key@reports.example.com/1');
  crashReports.captureException(new Error('real'), { fingerprint: ['a'], extras: { b: 1 } });
  expect(Sentry.captureException).toHaveBeenCalledWith(
    new Error('real'),
    expect.objectContaining({ fingerprint: ['a'], extra: { b: 1 } }),
  );

  const { beforeBreadcrumb } = jest.mocked(Sentry.init).mock.calls[0]?.[0] ?? {};
  const noted = {
    category: 'xhr',
    data: { url: 'https://files.example.com/a.jpg?signature=secret', method: 'PUT' },
  };
  expect(beforeBreadcrumb?.(noted)).toEqual({
    category: 'xhr',
    data: { url: 'https://files.example.com/a.jpg', method: 'PUT' },
  });
});
