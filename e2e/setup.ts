import { buildPage } from '../tools/buildPage';
import { ensureChromium } from '../tools/chromium';

/** Runs once before all journeys: a browser, and the page that it opens. */
export default function setup(): void {
  process.env.CHROMIUM_PATH = ensureChromium();
  buildPage();
}
