import { keepaliveOption } from './keepalive.web';

test.each([
  ['outlives a page that is hidden', 'hidden', 'Hello', true],
  ['is sent as usual from a page that is in sight', 'visible', 'Hello', undefined],
  ['is sent as usual when browsers would refuse it for its length', 'hidden', 'ї'.repeat(40_000), undefined],
])('a command %s', (_does, visibilityState, text, keepalive) => {
  Object.assign(globalThis, { document: { visibilityState } });
  expect(keepaliveOption({ text }).keepalive).toBe(keepalive);
});
