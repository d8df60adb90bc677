/*
 * Checks which of several matching patterns wins, how parameters are decoded, and which requests
 * find no route.
 */
import { router } from './routes';

const find = router({
  'GET images/:key*': 'file',
  'GET images/:kind/:file': 'drawing',
  'GET images/profiles/:id/avatar': 'avatar',
  'GET images/drawn/all': 'every drawing',
  'PUT images/:key*': 'upload',
});

// The first path matches all three patterns of its length or wildcard, and the one without
// parameters wins. "%2F" is decoded after splitting, so it doesn't start a new segment.
test.each([
  ['GET', '/images/drawn/all', 'every drawing', {}],
  ['GET', '/images/drawn/1%2F2.svg/', 'drawing', { kind: 'drawn', file: '1/2.svg' }],
  ['GET', '/images/profiles/ada/avatar', 'avatar', { id: 'ada' }],
  ['GET', '/images/post/1/a%20b', 'file', { key: 'post/1/a b' }],
  ['PUT', '/images/post', 'upload', { key: 'post' }],
])('%s %s', (method, path, handler, params) => {
  expect(find(method, path)).toMatchObject({ handler, params });
});

test.each([
  ['GET', '/images'],
  ['GET', '/images/'],
  ['POST', '/images/post'],
])('there is no route for %s %s', (method, path) => {
  expect(find(method, path)).toBeNull();
});
