import { copyFileSync, createReadStream, createWriteStream, mkdirSync, rmSync } from 'node:fs';
import { rename, stat } from 'node:fs/promises';
import { dirname, join, normalize, sep } from 'node:path';
import type { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { Refusal } from './http';

/** Uploaded files, each under its storage key, a relative path such as "posts/x/photo.jpg". */
export class Files {
  constructor(private readonly folder: string) {}

  /** Stores `content`. An upload that breaks off leaves no file behind. */
  async save(key: string, content: Readable): Promise<void> {
    const path = this.path(key);
    const part = `${path}.${process.hrtime.bigint()}.part`;
    mkdirSync(dirname(path), { recursive: true });
    try {
      await pipeline(content, createWriteStream(part));
      await rename(part, path);
    } catch (error) {
      rmSync(part, { force: true });
      throw error;
    }
  }

  /** Stores a copy of a file that is part of the services. */
  copy(key: string, from: string): void {
    const path = this.path(key);
    mkdirSync(dirname(path), { recursive: true });
    copyFileSync(from, path);
  }

  /** Opens the file under `key`; `null` when none was uploaded. `end` is the index of the last byte. */
  async open(key: string): Promise<{ size: number; read(start?: number, end?: number): Readable } | null> {
    const path = this.path(key);
    const found = await stat(path).catch(() => null);
    if (!found?.isFile()) return null;
    return { size: found.size, read: (start, end) => createReadStream(path, { start, end }) };
  }

  private path(key: string): string {
    const path = normalize(join(this.folder, key));
    if (!path.startsWith(this.folder + sep)) throw new Refusal(400, 'invalid_key');
    return path;
  }
}
