/*
 * Runs the services inside the test process, on a free port and a temporary folder, and calls them
 * over real HTTP. The time is a local variable that the services read through `now`, so advancing
 * it affects them at once. A phone wraps the general `request` and adds its rider's access token.
 * Tests must call `close` to stop the servers and delete the folder.
 */
import { randomUUID } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { ActionTypes } from '../src/model/commands';
import type { SignInResult } from '../src/model/records';
import type { Services } from './core/services';
import { startServices } from './services';

export interface TestResponse<T> {
  readonly status: number;
  readonly body: T;
  /** The message for the rider when the request is refused. */
  readonly message: string | null;
}

/** A signed-in rider's phone. */
export interface Phone {
  readonly id: string;
  readonly session: SignInResult;
  request<T>(route: string, body?: unknown): Promise<TestResponse<T>>;
  /**
   * A random `id` is used when none is given. Pass the same one twice to send a command again.
   */
  command<T>(type: ActionTypes, data: unknown, id?: string): Promise<TestResponse<T>>;
}

export interface TestServices {
  readonly services: Services;
  /** Advances the clock, which otherwise stands still. */
  advanceTime(milliseconds: number): void;
  request<T>(route: string, body?: unknown, accessToken?: string): Promise<TestResponse<T>>;
  signUp(name: string): Promise<Phone>;
  close(): Promise<void>;
}

/**
 * The real services, without the demonstration community and on a mock clock. The clock starts at the real time,
 * since the tested application compares it with its own, and in whole seconds, like tokens.
 */
export async function startTestServices(): Promise<TestServices> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'brumo-'));
  let time = Math.floor(Date.now() / 1000) * 1000;
  const running = await startServices({ port: 0, dataFolder, community: false, now: () => time });

  async function request<T>(route: string, body?: unknown, accessToken = ''): Promise<TestResponse<T>> {
    // A route is the method and the path below `/api/`, separated by one space: "POST v1/users".
    const [method, path] = route.split(' ');
    const response = await fetch(`${running.url}/api/${path}`, {
      method,
      headers: { 'x-access-token': accessToken, 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    // `JSON.parse` throws on empty text, so an empty response skips it and gives an empty string
    // as the body.
    const text = await response.text();
    // `fetch` reads header bytes as Latin-1, while the message is UTF-8: "é" arrives as "Ã©" until
    // its bytes are decoded again below.
    const message = response.headers.get('x-user-error-message');
    return {
      status: response.status,
      body: (text && JSON.parse(text)) as T,
      message: message && Buffer.from(message, 'latin1').toString(),
    };
  }

  return {
    services: running.services,
    advanceTime: (milliseconds) => {
      time += milliseconds;
    },
    request,

    async signUp(name) {
      const form = { email: `${name}@example.com`, password: `${name}-rides`, deviceId: `phone of ${name}` };
      const { body: session } = await request<SignInResult>('POST v1/users', form);
      const phone: Phone = {
        id: session.profile._id,
        session,
        request: (route, body) => request(route, body, session.accessToken),
        command: (type, data, id = randomUUID()) =>
          phone.request('POST v2/actions', { action: { type, data, createdAt: time }, id }),
      };
      return phone;
    },

    async close() {
      // The services must let go of the folder before it is deleted.
      await running.close();
      rmSync(dataFolder, { recursive: true });
    },
  };
}
