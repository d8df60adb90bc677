import type { BackPressHandler } from './backButton';

export type { BackPressHandler } from './backButton';

// In a browser two things play the phone's Back button: the browser's own one and Escape.
//
// The address doesn't follow the screens, so the browser's button would leave the application at once. A
// second history entry for the same page, the guard, lies on top of the first one: going back from it only
// tells this module, which then either steps onto the guard again or goes on back and leaves.

let handlers: readonly { readonly handle: BackPressHandler }[] = [];
let untaken: BackPressHandler = () => false;
let listening = false;

export function onBackPress(handler: BackPressHandler): () => void {
  listen();
  const entry = { handle: handler };
  handlers = [entry, ...handlers];
  return () => {
    handlers = handlers.filter((other) => other !== entry);
  };
}

export function onUntakenBackPress(goBack: BackPressHandler): () => void {
  listen();
  untaken = goBack;
  return () => {
    if (untaken === goBack) untaken = () => false;
  };
}

function listen(): void {
  if (listening) return;
  listening = true;
  addEventListener('popstate', onPopState);
  addEventListener('click', layGuard, true);
  addEventListener('keydown', onKeyDown, true);
  addEventListener('keyup', onKeyUp);
}

function press(): boolean {
  return handlers.some((entry) => entry.handle()) || untaken();
}

/** What this module notes in the history entries that it uses. */
function entryKind(): 'base' | 'guard' | undefined {
  return history.state?.backButton;
}

/** Browsers pass over entries that a page laid without being touched, so this waits for the rider. */
function layGuard(): void {
  if (entryKind() === 'guard') return;
  history.replaceState({ ...history.state, backButton: 'base' }, '');
  history.pushState({ ...history.state, backButton: 'guard' }, '');
}

let steppingOntoGuard = false;

function onPopState(): void {
  const kind = entryKind();
  // A new entry without a note is no way back: a link to this page was followed.
  if (!kind) return;
  if (steppingOntoGuard) {
    steppingOntoGuard = false;
  } else if (!press()) {
    history.back();
  } else if (kind === 'base') {
    steppingOntoGuard = true;
    history.forward();
  }
}

// Escape may also have closed something of the browser's own, such as a calendar or the full screen. Then
// the page sees only the end of it.
let escapeBegun = false;

function onKeyDown(event: KeyboardEvent): void {
  escapeBegun = event.key === 'Escape';
  if (!escapeBegun) layGuard();
}

function onKeyUp(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || !escapeBegun || event.defaultPrevented) return;
  escapeBegun = false;
  const field = event.target instanceof HTMLElement && event.target.closest('input, textarea, select');
  // As on a phone, the first press only leaves the text field.
  if (field instanceof HTMLElement) field.blur();
  else press();
}
