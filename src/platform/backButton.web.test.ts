/**
 * A tab whose first history entry is another page. As in browsers, going back and forward is asynchronous.
 */
function openTab() {
  const page = new EventTarget();
  let entries: unknown[] = ['another page', null];
  let position = 1;
  const go = (steps: number) =>
    queueMicrotask(() => {
      position = Math.max(0, Math.min(entries.length - 1, position + steps));
      if (position > 0) page.dispatchEvent(new Event('popstate'));
    });
  const history = {
    get state() {
      return entries[position];
    },
    back: () => go(-1),
    forward: () => go(1),
    replaceState(state: unknown) {
      entries[position] = state;
    },
    pushState(state: unknown) {
      position += 1;
      entries = [...entries.slice(0, position), state];
    },
  };
  Object.assign(globalThis, {
    history,
    addEventListener: page.addEventListener.bind(page),
    document: { querySelector: () => null },
    HTMLElement: class {},
  });
  jest.resetModules();
  return {
    ...(require('./backButton.web') as typeof import('./backButton')),
    tap: () => page.dispatchEvent(new Event('click')),
    escape: () => {
      for (const type of ['keydown', 'keyup'])
        page.dispatchEvent(Object.assign(new Event(type), { key: 'Escape' }));
    },
    async back() {
      history.back();
      await jest.advanceTimersByTimeAsync(0);
    },
    /** A link that starts with "#" makes an entry of its own. */
    followLink: () => {
      history.pushState(null);
      page.dispatchEvent(new Event('popstate'));
    },
    hasLeft: () => position === 0,
  };
}

test('the newest handler that handles the press keeps the page; an unhandled press leaves it', async () => {
  const tab = openTab();
  const called: string[] = [];
  const handler = (name: string, isHandled: boolean) => () => {
    called.push(name);
    return isHandled;
  };
  let screens = 2;
  tab.onUnhandledBackPress(() => screens-- > 1);
  const closeOverlay = tab.onBackPress(handler('overlay', true));
  const closeTip = tab.onBackPress(handler('tip', false));
  tab.tap();

  await tab.back();
  await tab.back();
  expect(called.splice(0)).toEqual(['tip', 'overlay', 'tip', 'overlay']);
  closeTip();
  tab.escape();
  expect(called.splice(0)).toEqual(['overlay']);
  closeOverlay();

  await tab.back();
  expect([screens, tab.hasLeft()]).toEqual([1, false]);
  await tab.back();
  expect([called, tab.hasLeft()]).toEqual([[], true]);
});

test('following a link within the page does not count as going back', async () => {
  const tab = openTab();
  const handle = jest.fn(() => true);
  tab.onBackPress(handle);
  tab.tap();

  tab.followLink();
  expect(handle).not.toHaveBeenCalled();
  await tab.back();
  expect([handle.mock.calls.length, tab.hasLeft()]).toEqual([1, false]);
});
