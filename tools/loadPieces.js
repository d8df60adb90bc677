/**
 * Runs in the page before the application, which asks here for its later pieces. `pieces` says of which files each one
 * consists; `forRiders` names those that a rider with a stored session needs at once. `rest` is what stood with the first
 * script and did not run for the first screen.
 */
(pieces, forRiders, rest) => {
  const files = new Map();
  const add = (tag, attributes) =>
    document.head.append(Object.assign(document.createElement(tag), attributes));

  /** Downloads a file, and leaves running it to later. */
  const ask = (href) => {
    if (files.has(href)) return;
    add('link', { rel: 'preload', as: href.endsWith('.css') ? 'style' : 'script', href });
  };

  const load = (file) => {
    const loading =
      files.get(file) ??
      new Promise((onload, fail) => {
        const onerror = () => {
          // So that it can be tried again.
          files.delete(file);
          fail(new Error(`${file} was not loaded.`));
        };
        if (file.endsWith('.css')) add('link', { rel: 'stylesheet', href: file, onload, onerror });
        else add('script', { src: file, onload, onerror });
      });
    files.set(file, loading);
    return loading;
  };

  const loadPiece = async (piece) => {
    for (const file of pieces[piece]) ask(file);
    // One after the other, the piece's own file last: none of its modules can run before all it needs is there.
    for (const file of pieces[piece]) await load(file);
  };

  /**
   * Somebody was quicker than the download: a part of the rest has to run now. The application can't wait, so the
   * browser does.
   */
  window.loadRest = () => {
    const request = new XMLHttpRequest();
    request.open('GET', rest, false);
    request.send();
    // biome-ignore lint/security/noGlobalEval: it is the application's own script.
    window.eval(request.responseText);
  };
  // Once the first screen stands. A lost download is tried again with the first piece.
  const whenIdle = window.requestIdleCallback ?? setTimeout;
  addEventListener('load', () => whenIdle(() => load(rest).catch(() => {})));

  // Expo brings a function of its own, which knows nothing of shared files.
  Object.defineProperty(window, '__loadBundleAsync', { get: () => loadPiece, set() {} });
  if (localStorage.getItem('session.accessToken')) {
    // They start with more than visitors do, so this runs before the first script.
    document.write(`<script src="${rest}" defer><\/script>`);
    files.set(rest, Promise.resolve());
    for (const piece of forRiders) pieces[piece].forEach(ask);
  }
};
