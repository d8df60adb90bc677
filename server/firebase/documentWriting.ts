import type { State } from '../core/state';
import {
  type DocumentAccess,
  DocumentFailure,
  denied,
  encodeToken,
  pathOf,
  unsupported,
} from './documentAccess';
import type { Channel, Receiver } from './webChannel';

/** The application only deletes documents, so `update` is not supported. */
interface Write {
  readonly delete?: string;
}

/** The stream on which a page deletes documents. The writes of one message are atomic. */
export class WriteStream implements Receiver {
  constructor(
    private readonly state: State,
    private readonly access: DocumentAccess,
    private readonly rider: string | null,
    private readonly send: Channel['send'],
  ) {}

  receive({ streamToken, writes = [] }: { streamToken?: string; writes?: readonly Write[] }): void {
    if (!streamToken) {
      this.send({ streamId: '1', streamToken: encodeToken('start') });
      return;
    }
    // An empty list closes the stream.
    if (writes.length === 0) return;
    // Taken before listeners are notified: the page waits for an update later than this time.
    const at = this.access.time();
    try {
      this.state.transaction(() => {
        for (const write of writes) this.delete(write);
      });
      this.send({ streamToken: encodeToken(at), commitTime: at, writeResults: writes.map(() => ({})) });
    } catch (error) {
      if (!(error instanceof DocumentFailure)) throw error;
      this.send({ error: { code: error.code, status: error.status, message: error.message } });
    }
  }

  private delete({ delete: name }: Write): void {
    if (name === undefined) throw unsupported();
    const path = pathOf(this.access, name);
    if (!this.access.rules(this.rider, 'delete', path)) throw denied();
    this.access.store.delete(path);
  }
}
