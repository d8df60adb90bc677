import type { State } from '../core/state';
import { type DocumentAccess, DocumentFailure, denied, markOf, pathOf, unsupported } from './documentAccess';
import { type Fields, fieldAt, numberIn, type Value, withField } from './documentValues';
import type { Channel, Receiver } from './webChannel';

interface Write {
  readonly delete?: string;
  readonly update?: { readonly name: string; readonly fields?: Fields };
  /** The fields to set; without it the whole document is replaced. */
  readonly updateMask?: { readonly fieldPaths?: readonly string[] };
  readonly updateTransforms?: readonly Transform[];
  readonly currentDocument?: { readonly exists?: boolean };
}

interface Transform {
  readonly fieldPath: string;
  readonly setToServerValue?: 'REQUEST_TIME';
  readonly increment?: Value;
}

/** The stream on which a page changes documents. What it sends at once is done as a whole or not at all. */
export class WriteStream implements Receiver {
  constructor(
    private readonly state: State,
    private readonly access: DocumentAccess,
    private readonly rider: string | null,
    private readonly send: Channel['send'],
  ) {}

  receive({ streamToken, writes = [] }: { streamToken?: string; writes?: readonly Write[] }): void {
    if (!streamToken) {
      this.send({ streamId: '1', streamToken: markOf('start') });
      return;
    }
    // The page says goodbye with an empty list.
    if (writes.length === 0) return;
    const at = this.access.time();
    try {
      const writeResults = this.state.together(() => writes.map((write) => this.write(write, at)));
      this.send({ streamToken: markOf(at), commitTime: at, writeResults });
    } catch (error) {
      if (!(error instanceof DocumentFailure)) throw error;
      this.send({ error: { code: error.code, status: error.status, message: error.message } });
    }
  }

  /** Carries out one write and tells what became of it. */
  private write(write: Write, at: string): object {
    const { store, rules } = this.access;
    const path = pathOf(this.access, write.delete ?? write.update?.name ?? '');
    if (!rules(this.rider, write.update ? 'write' : 'delete', path)) throw denied();
    const before = store.get(path);
    if (write.currentDocument?.exists === true && !before)
      throw new DocumentFailure(5, 'NOT_FOUND', `No document to update: ${path}`);
    if (!write.update) {
      store.delete(path);
      return {};
    }

    const given = write.update.fields ?? {};
    let fields = write.updateMask ? (before?.fields ?? {}) : given;
    for (const name of write.updateMask?.fieldPaths ?? [])
      fields = withField(fields, name, fieldAt(given, name));
    const transformResults = (write.updateTransforms ?? []).map((transform) => {
      const value = transformed(transform, fieldAt(fields, transform.fieldPath), at);
      fields = withField(fields, transform.fieldPath, value);
      return value;
    });
    store.put(path, fields, at);
    // The SDK breaks down when a transform has no result.
    return { updateTime: at, ...(transformResults.length > 0 && { transformResults }) };
  }
}

function transformed(
  { setToServerValue, increment }: Transform,
  before: Value | undefined,
  at: string,
): Value {
  if (setToServerValue === 'REQUEST_TIME') return { timestampValue: at };
  if (!increment) throw unsupported();
  const sum = (numberIn(before ?? {}) ?? 0) + (numberIn(increment) ?? 0);
  return Number.isSafeInteger(sum) ? { integerValue: String(sum) } : { doubleValue: sum };
}
