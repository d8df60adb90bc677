/** @localServices */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { localServices, stageFault } from '../../../test/localServices';
import { ConfigProvider, useConfig } from './ConfigProvider';
import { castType, configService } from './configService';

const rendered: unknown[] = [];
function Reader() {
  const { API_TIMEOUT_MS } = useConfig();
  rendered.push(API_TIMEOUT_MS);
  return <Text>{API_TIMEOUT_MS}</Text>;
}

const atStart = configService.unsafeConfig();
const setRemote = (key: string, value: string) =>
  localServices.request('POST ../local/config', { key, value });

test.each([
  ['true', true],
  ['false', false],
  ['True', 'True'],
  ['1.4', 1.4],
  ['.5', 0.5],
  ['007', 7],
  ['-2e3', -2000],
  ['1.81.0', '1.81.0'],
  ['5.', '5.'],
  ['0x10', '0x10'],
  [' 1', ' 1'],
  ['', ''],
  ['a1', 'a1'],
])('%p is read as %p', (text, value) => expect(castType(text)).toBe(value));

test('what the build sets counts more than the defaults', () => {
  expect(atStart).toMatchObject({
    MAX_USERNAME_LENGTH: 40,
    SECONDS_BEFORE_FORCED_FEED_REFRESH: 1800,
    POST_POLLS_LIMIT: 6,
    LOCAL_FEED_VERSION: 1,
    VIDEO_MAX_PREVIEW_SIZE: 2_000_000,
    EVENT_RIVER_BEHAVIOR: 'never',
    EVENT_SHARING_ENABLED: false,
    API_TIMEOUT_MS: 15_000,
    MONITOR_FLUSH_INTERVAL: 30_000,
    POST_MAX_MEDIA_ITEMS: 10,
    APP_VERSION: require('../../../app.config').version,
  });
});

test('remote values reach what is drawn, once, and only when they differ', async () => {
  await configService.getResolvedConfig();
  await setRemote('API_TIMEOUT_MS', '20000');
  render(<Reader />, { wrapper: ConfigProvider });
  expect(configService.unsafeConfig().API_TIMEOUT_MS).toBe(15_000);

  await act(() => configService.forceFreshConfig());
  await act(() => configService.forceFreshConfig());
  expect(screen.getByText('20000')).toBeTruthy();
  expect(rendered).toEqual([15_000, 20_000]);
});

test.each([
  ['VISIBLE_ACCOUNT_TYPES', 'false', atStart.VISIBLE_ACCOUNT_TYPES],
  ['REPORT_REASONS_USER', '7', '7'],
  ['DEFAULT_VIDEO_FORMAT', 'mp4', 'mp4'],
  ['POST_MAX_MEDIA_ITEMS', 'ten', 10],
  ['POST_MAX_MEDIA_ITEMS', '', 0],
  ['IMAGE_CROPPER_MAX_DIMENSION', '0', 1200],
  ['BLOCKING_ENABLED', '0', false],
  ['BLOCKING_ENABLED', 'True', true],
  ['EVENT_SHARING_ENABLED', '1', true],
  ['EVENT_SHARING_ENABLED', 'False', false],
] as const)(
  'the remote %s %j counts as %j: only what would break a screen is dropped',
  async (key, text, value) => {
    await setRemote(key, text);
    expect((await configService.forceFreshConfig())[key]).toBe(value);
  },
);

test('what a module reads when it is loaded comes from the build, however late that is', async () => {
  await setRemote('BRUMO_API_URL_NEW', 'https://forgotten.example/api');
  expect((await configService.forceFreshConfig()).BRUMO_API_URL_NEW).toBe('https://forgotten.example/api');
  jest.isolateModules(() => {
    jest.doMock('./configService', () => ({ configService }));
    const { v1ApiUrl } = require('@/api/urls') as typeof import('@/api/urls');
    expect(v1ApiUrl).toBe(`${localServices.services.origin}/api/v1`);
  });
});

test('a layer replaces values while it is active, and a failed fetch keeps what there was', async () => {
  await setRemote('POST_POLLS_LIMIT', '9');
  await setRemote('B_POSTS_PER_PAGE', '7');
  await setRemote('B_VISIBLE_ACCOUNT_TYPES', 'false');
  expect(await configService.setActiveLayer('B')).toMatchObject({
    POSTS_PER_PAGE: 7,
    VISIBLE_ACCOUNT_TYPES: atStart.VISIBLE_ACCOUNT_TYPES,
  });
  await stageFault('GET firebaseremoteconfig.googleapis.com/values', { status: 500 });
  expect(await configService.clearActiveLayer()).toMatchObject({
    POSTS_PER_PAGE: 50,
    POST_POLLS_LIMIT: 9,
  });
});
