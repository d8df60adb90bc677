import { spawn } from 'node:child_process';
import { request as ask, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect } from 'node:net';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import { demonstrationRiders } from '../server/community';
import { startServices } from '../server/services';
import { sendKitPage } from './kit/page';

const ROOT = join(__dirname, '..');

/**
 * `npm run dev`: the application with live reload. Expo's development server stands behind the local services,
 * so that the page and everything it talks to share one address, as they do in the built form.
 */
async function develop(): Promise<void> {
  const port = Number(process.env.PORT ?? 4100);
  const expoPort = port + 50;
  const { url } = await startServices({
    port,
    dataFolder: process.env.DATA_DIR ?? join(ROOT, '.data'),
    pages: (request, response) =>
      request.url?.startsWith('/?kit')
        ? sendKitPage(request.url, expoPort, response)
        : passOn(expoPort, request, response),
    upgradePages: (request, socket, head) => passOnSocket(expoPort, request, socket, head),
  });
  const expo = spawn(
    process.execPath,
    [join(ROOT, 'node_modules/expo/bin/cli'), 'start', '--port', String(expoPort), ...process.argv.slice(2)],
    { cwd: ROOT, stdio: 'inherit', env: { ...process.env, EXPO_NO_TELEMETRY: '1', BROWSER: 'none' } },
  );
  expo.on('exit', (code) => process.exit(code ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => expo.kill());
  console.log(`Brumo with live reload: ${url}`);
  console.log(`Every piece of its user interface: ${url}/?kit`);
  for (const { email, password } of demonstrationRiders)
    console.log(`Sign in as ${email}, password: ${password}`);
}

function passOn(port: number, request: IncomingMessage, response: ServerResponse): Promise<void> {
  return new Promise((done, fail) => {
    const headers = { ...request.headers, host: `localhost:${port}` };
    const passed = ask({ port, method: request.method, path: request.url, headers }, (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(response).on('close', done);
    });
    passed.on('error', fail);
    request.pipe(passed);
  });
}

function passOnSocket(port: number, request: IncomingMessage, socket: Duplex, head: Buffer): void {
  const passed = connect(port, 'localhost', () => {
    const headers = { ...request.headers, host: `localhost:${port}`, origin: `http://localhost:${port}` };
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}`);
    passed.write([`GET ${request.url} HTTP/1.1`, ...lines, '', ''].join('\r\n'));
    passed.write(head);
    passed.pipe(socket).pipe(passed);
  });
  passed.on('error', () => socket.destroy());
  socket.on('error', () => passed.destroy());
}

develop().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
