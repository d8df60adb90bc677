import type { Documents } from '../core/services';
import type { State } from '../core/state';
import type { Rules } from './accessRules';
import {
  DocumentStore,
  isSupported,
  type StoredDocument,
  type StructuredQuery,
  select,
  split,
} from './documentStore';
import {
  type Fields,
  fieldAt,
  fromFields,
  numberIn,
  toFields,
  type Value,
  withField,
} from './documentValues';
import { type Channel, type Receiver, WebChannels } from './webChannel';

interface Options {
  readonly state: State;
  readonly rules: Rules;
  /** The rider that an id token speaks for. */
  readonly riderOf: (idToken: unknown) => string | null;
  readonly projectId: string;
  readonly now: () => number;
}

/** What a page listens to: single documents, or a query. */
interface Target {
  readonly targetId: number;
  readonly documents?: { readonly documents: readonly string[] };
  readonly query?: { readonly parent: string; readonly structuredQuery: StructuredQuery };
  /** The page had this target before its connection broke. */
  readonly resumeToken?: string;
  readonly readTime?: string;
}

interface Listener {
  readonly target: Target;
  readonly collections: ReadonlySet<string>;
  /** The documents that the page has, by path, with the time of their last change. */
  known: ReadonlyMap<string, string>;
}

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

/** A failure as Firestore names it, with its number. */
class DocumentFailure extends Error {
  constructor(
    readonly code: number,
    readonly status: string,
    message: string,
  ) {
    super(message);
  }
}

const denied = () => new DocumentFailure(7, 'PERMISSION_DENIED', 'Missing or insufficient permissions.');
const unsupported = () => new DocumentFailure(12, 'UNIMPLEMENTED', 'The local services cannot do this.');

/** Cloud Firestore: the services' own access to it, and the streams that the SDK reads and writes. */
export function openFirestore({ state, rules, riderOf, projectId, now }: Options) {
  const store = state.add('documents', (note) => new DocumentStore(note));
  const root = `projects/${projectId}/databases/(default)/documents/`;
  const time = growingTimes(now);
  const streams = new Set<ListenStream>();

  const set = (path: string, fields: Fields, at: string): void =>
    store.put(path, { fields, createTime: store.get(path)?.createTime ?? at, updateTime: at });

  const documents: Documents = {
    get(path) {
      const document = store.get(path);
      return document && fromFields(document.fields);
    },
    list: (collection) => store.list(collection).map(([id, { fields }]) => [id, fromFields(fields)]),
    set: (path, record) => set(path, toFields(record), time()),
    delete: (path) => store.delete(path),
  };

  state.onChange(() => {
    const changed = store.takeChanges();
    if (changed.size === 0) return;
    for (const stream of streams) stream.tell(changed);
  });

  /** The path of a document or collection that a page names in full. */
  function pathOf(name: string): string {
    if (!`${name}/`.startsWith(root)) throw unsupported();
    return name.slice(root.length);
  }

  class ListenStream implements Receiver {
    private readonly listeners = new Map<number, Listener>();

    constructor(
      private readonly rider: string | null,
      private readonly send: Channel['send'],
    ) {
      streams.add(this);
    }

    close(): void {
      streams.delete(this);
    }

    receive(message: { readonly addTarget?: Target; readonly removeTarget?: number }): void {
      const { addTarget: target, removeTarget } = message;
      if (removeTarget !== undefined) {
        this.listeners.delete(removeTarget);
        this.change('REMOVE', removeTarget);
      }
      if (!target) return;
      try {
        this.listen(target);
      } catch (error) {
        if (!(error instanceof DocumentFailure)) throw error;
        this.change('REMOVE', target.targetId, { cause: { code: error.code, message: error.message } });
      }
    }

    /** Sends what changed, and then the one message that makes the page show it. */
    tell(collections: ReadonlySet<string>): void {
      const concerned = [...this.listeners.values()].filter((listener) =>
        [...listener.collections].some((collection) => collections.has(collection)),
      );
      const at = time();
      const changes = concerned.map((listener) => this.sendChanges(listener, at));
      if (changes.includes(true)) this.finish(at);
    }

    private listen(target: Target): void {
      const { targetId } = target;
      const places = target.query
        ? [collectionOf(target.query)]
        : (target.documents?.documents ?? []).map(pathOf);
      if (!places.every((path) => rules(this.rider, 'read', path))) throw denied();

      this.change('ADD', targetId);
      // A page that comes back gets everything anew: simpler than a history, and always right.
      if (target.resumeToken || target.readTime) this.change('RESET', targetId);
      const collections = new Set(target.query ? places : places.map((path) => split(path)[0]));
      const listener = { target, collections, known: new Map() };
      this.listeners.set(targetId, listener);
      const at = time();
      this.sendChanges(listener, at);
      this.change('CURRENT', targetId, { readTime: at, resumeToken: token(at) });
      this.finish(at);
    }

    private sendChanges(listener: Listener, readTime: string): boolean {
      const { target, known } = listener;
      const found = new Map(find(target));
      let isChanged = false;
      for (const [path, document] of found) {
        if (known.get(path) === document.updateTime) continue;
        isChanged = true;
        this.send({
          documentChange: { document: { name: root + path, ...document }, targetIds: [target.targetId] },
        });
      }
      for (const path of known.keys()) {
        if (found.has(path)) continue;
        isChanged = true;
        const removal = { document: root + path, removedTargetIds: [target.targetId], readTime };
        this.send(store.get(path) ? { documentRemove: removal } : { documentDelete: removal });
      }
      listener.known = new Map([...found].map(([path, { updateTime }]) => [path, updateTime]));
      return isChanged;
    }

    private change(targetChangeType: string, targetId: number, more: object = {}): void {
      this.send({ targetChange: { targetChangeType, targetIds: [targetId], ...more } });
    }

    private finish(readTime: string): void {
      this.send({
        targetChange: {
          targetChangeType: 'NO_CHANGE',
          targetIds: [],
          readTime,
          resumeToken: token(readTime),
        },
      });
    }
  }

  function collectionOf({ parent, structuredQuery }: NonNullable<Target['query']>): string {
    if (!isSupported(structuredQuery)) throw unsupported();
    return pathOf(`${parent}/${structuredQuery.from[0]?.collectionId}`);
  }

  function find({
    query,
    documents: single,
  }: Target): readonly (readonly [path: string, document: StoredDocument])[] {
    if (query) {
      const collection = collectionOf(query);
      return select(store.list(collection), query.structuredQuery).map(([id, document]) => [
        `${collection}/${id}`,
        document,
      ]);
    }
    return (single?.documents ?? []).map(pathOf).flatMap((path) => {
      const document = store.get(path);
      return document ? [[path, document] as const] : [];
    });
  }

  /** Carries out one write of a page and tells what became of it. */
  function write(rider: string | null, { currentDocument, ...write }: Write, at: string): object {
    const path = pathOf(write.delete ?? write.update?.name ?? '');
    if (!rules(rider, write.update ? 'write' : 'delete', path)) throw denied();
    const before = store.get(path);
    if (currentDocument?.exists === true && !before)
      throw new DocumentFailure(5, 'NOT_FOUND', `No document to update: ${path}`);
    if (!write.update) {
      store.delete(path);
      return {};
    }

    let fields = write.updateMask ? (before?.fields ?? {}) : (write.update.fields ?? {});
    for (const name of write.updateMask?.fieldPaths ?? [])
      fields = withField(fields, name, fieldAt(write.update.fields ?? {}, name));
    const transformResults = (write.updateTransforms ?? []).map((transform) => {
      const value = transformed(transform, fieldAt(fields, transform.fieldPath), at);
      fields = withField(fields, transform.fieldPath, value);
      return value;
    });
    set(path, fields, at);
    // The SDK breaks down when a transform has no result.
    return { updateTime: at, ...(transformResults.length > 0 && { transformResults }) };
  }

  function writeStream(rider: string | null, send: Channel['send']): Receiver {
    return {
      receive({ streamToken, writes = [] }: { streamToken?: string; writes?: readonly Write[] }) {
        if (!streamToken) {
          send({ streamId: '1', streamToken: token('start') });
          return;
        }
        // The page says goodbye with an empty list.
        if (writes.length === 0) return;
        const at = time();
        try {
          const writeResults = state.together(() => writes.map((one) => write(rider, one, at)));
          send({ streamToken: token(at), commitTime: at, writeResults });
        } catch (error) {
          if (!(error instanceof DocumentFailure)) throw error;
          send({ error: { code: error.code, status: error.status, message: error.message } });
        }
      },
    };
  }

  const channels = new WebChannels(({ authorization, send }, { pathname }) => {
    const rider = riderOf(authorization.replace(/^Bearer /, ''));
    return pathname.includes('/Listen/') ? new ListenStream(rider, send) : writeStream(rider, send);
  });

  return { documents, channels };
}

function transformed(
  { setToServerValue, increment }: Transform,
  before: Value | undefined,
  at: string,
): Value {
  if (setToServerValue === 'REQUEST_TIME') return { timestampValue: at };
  if (!increment) throw unsupported();
  const sum = (numberIn(before ?? {}) ?? 0) + (numberIn(increment) ?? 0);
  return increment.integerValue !== undefined && Number.isSafeInteger(sum)
    ? { integerValue: String(sum) }
    : { doubleValue: sum };
}

const token = (text: string) => Buffer.from(text).toString('base64');

/** Times in microseconds, each later than the last: by them a page tells old news from new. */
function growingTimes(now: () => number): () => string {
  let last = 0;
  return () => {
    last = Math.max(now() * 1000, last + 1);
    const micros = String(last % 1000).padStart(3, '0');
    return new Date(Math.floor(last / 1000)).toISOString().replace('Z', `${micros}Z`);
  };
}
