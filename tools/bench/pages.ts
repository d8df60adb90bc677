/** What is measured in a page with nothing else in it. Each file is loaded when it is asked for. */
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
