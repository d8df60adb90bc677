/*
 * Answers requests for the built web page from a directory. A path that names a file gets that
 * file, another path without an extension gets the index page, and the rest get 404. Text formats
 * are sent with brotli or gzip if the browser accepts it, and the encoded content stays in memory.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
};
/**
 * For browsers that accept brotli, a ".br" file must lie beside each file with one of these
 * endings.
 */
const COMPRESSED = new Set(['.html', '.js', '.css', '.svg', '.ttf']);

/** Serves the application's own files. */
export type Pages = (request: IncomingMessage, response: ServerResponse, path: string) => Promise<void>;

/** Serves the built page: its files, and `index.html` for every other path. */
export function builtPages(root: string): Pages {
  // Holds promises rather than buffers, so requests that arrive during a compression wait for the
  // same result.
  const compressed = new Map<string, Promise<Buffer>>();

  return async (request, response, path) => {
    // Normalizing resolves ".." before the prefix is compared. The separator matters: with a root
    // of "/app/dist", the path "/app/dist-old/a.js" must not match. The root itself has to be
    // normalized and without a trailing separator.
    const requested = normalize(join(root, path));
    const isFile =
      requested.startsWith(root + sep) && (await stat(requested).catch(() => null))?.isFile() === true;
    // "/rides/3" gets the index page, but a missing "/assets/a.js" must not be answered with HTML.
    if (!isFile && extname(path) !== '') {
      response.writeHead(404).end();
      return;
    }
    const file = isFile ? requested : join(root, 'index.html');
    const extension = extname(file);
    const headers: Record<string, string> = {
      'Content-Type': TYPES[extension] ?? 'application/octet-stream',
      'Cache-Control': cacheControl(path),
    };
    const encoding = COMPRESSED.has(extension) ? acceptedEncoding(request) : null;
    if (encoding === null) {
      response.writeHead(200, headers).end(await readFile(file));
      return;
    }
    const { mtimeMs } = await stat(file);
    // The modification time makes a changed file miss the cache.
    const key = `${encoding} ${mtimeMs} ${file}`;
    const content = compressed.get(key) ?? COMPRESSORS[encoding](file);
    compressed.set(key, content);
    response
      .writeHead(200, { ...headers, 'Content-Encoding': encoding, Vary: 'Accept-Encoding' })
      .end(await content);
  };
}

/**
 * Goes by the requested path, not by the file sent. The index page is thus "no-cache": browsers
 * may store it but must ask again before using it.
 */
function cacheControl(path: string): string {
  // These file names contain a hash of their content.
  if (path.startsWith('/assets/')) return 'public, max-age=31536000, immutable';
  return path.startsWith('/fonts/') ? 'public, max-age=86400' : 'no-cache';
}

const COMPRESSORS = {
  // Compressed by the build.
  br: (file: string) => readFile(`${file}.br`),
  // Without HTTPS, browsers only accept gzip.
  gzip: async (file: string) => promisify(gzip)(await readFile(file)),
};

function acceptedEncoding(request: IncomingMessage): keyof typeof COMPRESSORS | null {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : null;
}
