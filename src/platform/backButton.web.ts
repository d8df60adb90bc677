import type { BackPressHandler } from './backButton';

export type { BackPressHandler } from './backButton';

// In a browser, both its own Back button and Escape act as the phone's Back button.
//
// The address doesn't change with the screens, so the browser's button would leave the application at once. To
// prevent that, a second history entry for the same page, the guard, is pushed on top of the first one. Going
// back from the guard only fires `popstate`; this module then either returns to the guard or goes back once more
// and leaves.

let handlers: readonly { readonly handle: BackPressHandler }[] = [];
let fallbackHandler: BackPressHandler = () => false;
let isListening = false;

export function onBackPress(handler: BackPressHandler): () => void {
  listen();
  const entry = { handle: handler };
  handlers = [entry, ...handlers];
  return () => {
    handlers = handlers.filter((other) => other !== entry);
  };
}

export function onUnhandledBackPress(goBack: BackPressHandler): () => void {
  listen();
  fallbackHandler = goBack;
  return () => {
    if (fallbackHandler === goBack) fallbackHandler = () => false;
  };
}

function listen(): void {
  if (isListening) return;
  isListening = true;
  addEventListener('popstate', onPopState);
  addEventListener('click', pushGuard, true);
  addEventListener('keydown', onKeyDown, true);
  addEventListener('keyup', onKeyUp);
}

function handlePress(): boolean {
  return handlers.some((entry) => entry.handle()) || fallbackHandler();
}

/** Marks the history entries that this module has created. */
function entryKind(): 'base' | 'guard' | undefined {
  return history.state?.backButton;
}

/**
 * Pushes the guard after the first interaction: browsers skip history entries that a page adds without one.
 */
function pushGuard(): void {
  if (entryKind() === 'guard') return;
  history.replaceState({ ...history.state, backButton: 'base' }, '');
  history.pushState({ ...history.state, backButton: 'guard' }, '');
}

let isReturningToGuard = false;

function onPopState(): void {
  const kind = entryKind();
  // An unmarked entry is a link to this page that was followed, not a step back.
  if (!kind) return;
  if (isReturningToGuard) {
    isReturningToGuard = false;
  } else if (!handlePress()) {
    history.back();
  } else if (kind === 'base') {
    isReturningToGuard = true;
    history.forward();
  }
}

// Escape may also have closed something of the browser, such as a date picker or full screen. Then the page
// gets only the keyup event.
let isEscapeDown = false;

function onKeyDown(event: KeyboardEvent): void {
  isEscapeDown = event.key === 'Escape';
  if (!isEscapeDown) pushGuard();
}

function onKeyUp(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || !isEscapeDown || event.defaultPrevented) return;
  isEscapeDown = false;
  const field = event.target instanceof HTMLElement && event.target.closest('input, textarea, select');
  // As on a phone, the first press only closes the keyboard, that is, blurs the text field.
  if (field instanceof HTMLElement) field.blur();
  else handlePress();
}
