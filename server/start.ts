import { join, resolve } from 'node:path';
import { buildPage, PAGE } from '../tools/buildPage';
import { demonstrationRiders } from './community';
import { prepareFirstMap } from './mapbox/tiles';
import { builtPages } from './pages';
import { startServices } from './services';

const ROOT = join(__dirname, '..');

/** `npm start`: Brumo in the browser, with everything that it talks to. */
async function start(): Promise<void> {
  const { PORT = '4100', HOST, DATA_DIR = join(ROOT, '.data') } = process.env;
  const { url, close } = await startServices({
    port: Number(PORT),
    host: HOST,
    dataFolder: resolve(DATA_DIR),
    startsAfresh: process.argv.includes('--reset'),
    pages: builtPages(PAGE),
  });
  // After the start, so that a port in use is told at once. Until the page is there, browsers wait for it.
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
