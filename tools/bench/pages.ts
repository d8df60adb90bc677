/** Benchmarks that run in an otherwise empty page. Each file is loaded when it is needed. */
const pages = {
  list: () => import('./listPage'),
  map: () => import('./mapPage'),
  ride: () => import('./ridePage'),
  store: () => import('./storePage'),
};

declare global {
  var bench: typeof pages;
}

globalThis.bench = pages;
