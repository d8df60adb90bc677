import type { ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { Refusal } from '../core/http';

/** A staged fault, to see how the application handles it. */
export interface Fault {
  /** A request as the features name it ("GET api/v2/posts/:id") or a command's type ("SAVE_LIKE"). */
  readonly request: string;
  readonly times: number;
  readonly delayMs?: number;
  /** Responds with this HTTP status. */
  readonly status?: number;
  readonly error?: string;
  readonly userMessage?: string;
  /** Closes the connection before the request takes effect, or after it, so that only the response is lost. */
  readonly drop?: 'request' | 'response';
}

export class Faults {
  private staged: Fault[] = [];
  private readonly delays = new AbortController();

  add(fault: Fault): void {
    this.staged.push(fault);
  }

  clear(): void {
    this.staged = [];
  }

  /** Drops the requests that are still being delayed: each would keep the process alive until its time is over. */
  close(): void {
    this.delays.abort();
  }

  /** Runs `work` for the request `name`, applying a fault if one is staged. */
  async run<T>(name: string, response: ServerResponse, work: () => Promise<T>): Promise<T> {
    const fault = this.consume(name);
    if (!fault) return work();
    if (fault.delayMs) await wait(fault.delayMs, undefined, { signal: this.delays.signal });
    if (fault.status) throw new Refusal(fault.status, fault.error ?? 'staged_fault', fault.userMessage);
    if (fault.drop === 'request') throw dropConnection(response);
    const result = await work();
    if (fault.drop === 'response') throw dropConnection(response);
    return result;
  }

  private consume(name: string): Fault | undefined {
    const index = this.staged.findIndex((fault) => fault.request === name);
    const fault = this.staged[index];
    if (!fault) return undefined;
    if (fault.times > 1) this.staged[index] = { ...fault, times: fault.times - 1 };
    else this.staged.splice(index, 1);
    return fault;
  }
}

function dropConnection(response: ServerResponse): Refusal {
  response.destroy();
  return new Refusal(503, 'dropped');
}
