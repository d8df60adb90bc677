import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/**
 * Locks a data folder for this process. The lock is a local socket named after the folder: it closes when the process
 * ends, however that happens. Returns the function that releases the lock.
 */
export async function lockFolder(folder: string): Promise<() => void> {
  const name = `brumo-${createHash('sha256').update(resolve(folder)).digest('hex').slice(0, 16)}`;
  const address = process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);
  const server = createServer((socket) => socket.destroy());
  try {
    await listen(server, address);
  } catch {
    if (await isListening(address))
      throw new Error(
        `The data in ${folder} are in use by another Brumo: stop it, or set DATA_DIR to another folder.`,
      );
    // Left behind by a process that was killed.
    rmSync(address, { force: true });
    await listen(server, address);
  }
  server.unref();
  return () => void server.close();
}

const listen = (server: Server, address: string) =>
  new Promise<void>((done, fail) => {
    server.once('error', fail).listen(address, () => {
      server.off('error', fail);
      done();
    });
  });

const isListening = (address: string) =>
  new Promise<boolean>((done) => {
    const socket = connect(address, () => {
      socket.destroy();
      done(true);
    });
    socket.on('error', () => done(false));
  });
