/**
 * Runs in the page before the application, which asks here for its later pieces. `pieces` says of which files each one
 * consists; `forRiders` names those that a rider with a stored session needs at once.
 */
(pieces, forRiders) => {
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

  // Expo brings a function of its own, which knows nothing of shared files.
  Object.defineProperty(window, '__loadBundleAsync', { get: () => loadPiece, set() {} });
  if (localStorage.getItem('session.accessToken')) for (const piece of forRiders) pieces[piece].forEach(ask);
};
