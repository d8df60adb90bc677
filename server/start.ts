import { join, resolve } from 'node:path';
import { buildPage, PAGE } from '../tools/buildPage';
import { demonstrationRiders } from './community';
import { prepareFirstMap } from './mapbox/tiles';
import { builtPages } from './pages';
import { startServices } from './services';

const ROOT = join(__dirname, '..');

/** `npm start`: Brumo in the browser, with all of its services. */
async function start(): Promise<void> {
  const { PORT = '4100', HOST, DATA_DIR = join(ROOT, '.data') } = process.env;
  const { url, close } = await startServices({
    port: Number(PORT),
    host: HOST,
    dataFolder: resolve(DATA_DIR),
    resetsData: process.argv.includes('--reset'),
    pages: builtPages(PAGE),
  });
  // Builds after the services have started, so that a port in use is reported at once. Browsers wait for the page
  // meanwhile.
  buildPage();
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.on(signal, () => void close().then(() => process.exit(0)));

  console.log(`Brumo is ready: ${url}`);
  for (const { email, password } of demonstrationRiders)
    console.log(`Sign in as ${email}, password: ${password}`);
  await prepareFirstMap();
}

start().catch((error: NodeJS.ErrnoException & { port?: number }) => {
  const inUse = error.code === 'EADDRINUSE';
  console.error(
    inUse ? `Port ${error.port} is in use: stop what listens there, or set PORT to another.` : error.message,
  );
  process.exit(1);
});
