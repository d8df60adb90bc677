import { createServer as createHttpServer } from 'node:http';
import { join } from 'node:path';
import { createServer } from 'vite';
import { demonstrationRiders } from '../server/community';
import { startServices } from '../server/services';
import { bothThemes, withKit } from './kit/page';

const ROOT = join(import.meta.dirname, '..');

/** `npm run dev`: the application with hot reloading, on the same address as the local services. */
async function develop(): Promise<void> {
  // Vite's hot reloading needs a server to attach to. This one never listens: it is handed the upgrade requests of
  // the services' server.
  const changes = createHttpServer();
  const vite = await createServer({
    root: ROOT,
    server: { middlewareMode: true, ws: { server: changes } },
    plugins: [withKit],
  });
  const { url } = await startServices({
    port: Number(process.env.PORT ?? 4100),
    dataFolder: process.env.DATA_DIR ?? join(ROOT, '.data'),
    async pages(request, response) {
      if (request.url === '/?kit') response.setHeader('Content-Type', 'text/html').end(bothThemes);
      else vite.middlewares(request, response);
    },
    upgradePages: (...upgrade) => void changes.emit('upgrade', ...upgrade),
  });
  console.log(`Brumo, where a change shows at once: ${url}`);
  console.log(`Pieces of its user interface: ${url}/?kit`);
  for (const { email, password } of demonstrationRiders)
    console.log(`Sign in as ${email}, password: ${password}`);
}

develop().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
