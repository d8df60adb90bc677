import { pathOf } from './cleanError';

test.each([
  ['https://api.example/v2/posts/a1?token=secret#here', '/v2/posts/a1'],
  [
    'https://maps.example/matching/v5/cycling/14.51,46.05;-14.6,46.1?access_token=secret',
    '/matching/v5/cycling/positions',
  ],
])('of %s a report holds neither keys nor positions', (address, path) => {
  expect(pathOf(address)).toBe(path);
});
