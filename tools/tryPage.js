/**
 * `node tools/tryPage.js <folder>` opens a built page as a new visitor does, though without a browser, and prints the ids
 * of the modules that ran until it was at rest.
 */
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { JSDOM, ResourceLoader, VirtualConsole } = require('jsdom');

const dist = process.argv[2];
const QUIET_MS = 500;
const LIMIT_MS = 15_000;

class FilesOfThePage extends ResourceLoader {
  async fetch(url) {
    return readFileSync(join(dist, new URL(url).pathname));
  }
}

const ran = new Set();
let last = Date.now();

/** Notes which modules run, and adds what the page finds in each browser and not here. */
function prepare(window) {
  let define;
  const note = (factory, id, needs) => {
    const run = (...all) => {
      ran.add(id);
      last = Date.now();
      return factory(...all);
    };
    define(run, id, needs);
  };
  Object.defineProperty(window, '__d', {
    get: () => note,
    set(original) {
      define = original;
    },
  });
  window.fetch = async () => new window.Response();
  window.Response = class {
    ok = true;
    status = 200;
    json = async () => ({});
    text = async () => '{}';
  };
  window.matchMedia = () => ({
    matches: false,
    addListener() {},
    removeListener() {},
    addEventListener() {},
  });
  window.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
}

const { window } = new JSDOM(readFileSync(join(dist, 'index.html'), 'utf8'), {
  url: 'http://localhost/',
  runScripts: 'dangerously',
  pretendToBeVisual: true,
  resources: new FilesOfThePage(),
  // Tells of what is missing in `prepare`.
  virtualConsole: new VirtualConsole().on('jsdomError', (error) => console.error(error.message)),
  beforeParse: prepare,
});

const start = Date.now();
setInterval(() => {
  const now = Date.now();
  const isAtRest = window.document.getElementById('root')?.textContent && now - last > QUIET_MS;
  if (!isAtRest && now - start < LIMIT_MS) return;
  process.stdout.write(JSON.stringify([...ran]), () => process.exit());
}, 50);
