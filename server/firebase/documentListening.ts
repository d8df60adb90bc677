/*
 * Keeps a page's copy of stored documents up to date over one channel. `receive` adds and removes
 * subscriptions, each held as a listener under its target id, and `notify` runs the listeners
 * again whose collections have changed. Both paths lead to `sendChanges`, which compares what a
 * listener finds now with the versions the page has, and sends the difference. Read access is
 * checked when a subscription starts, not at each change.
 */
import {
  type DocumentAccess,
  DocumentFailure,
  denied,
  encodeToken,
  pathOf,
  unsupported,
} from './documentAccess';
import { isSupported, type StoredDocument, type StructuredQuery, select, splitPath } from './documentStore';
import type { Channel, Receiver } from './webChannel';

/** A subscription of a page: to single documents, or to a query. */
interface Target {
  readonly targetId: number;
  readonly documents?: { readonly documents: readonly string[] };
  readonly query?: { readonly parent: string; readonly structuredQuery: StructuredQuery };
  /** Set when a page renews a subscription after its connection broke. */
  readonly resumeToken?: string;
  readonly readTime?: string;
}

interface Listener {
  readonly targetId: number;
  /**
   * `notify` skips the listener unless one of these has changed, so each collection that `find`
   * reads has to be in here.
   */
  readonly collections: ReadonlySet<string>;
  /** The documents that currently match. */
  find(): readonly (readonly [path: string, document: StoredDocument])[];
  /** The documents that the page has, by path, with the time of their last change. */
  known: ReadonlyMap<string, string>;
}

/** The stream that sends documents and their changes to a page. */
export class ListenStream implements Receiver {
  private readonly listeners = new Map<number, Listener>();

  constructor(
    private readonly access: DocumentAccess,
    private readonly rider: string | null,
    private readonly send: Channel['send'],
  ) {}

  receive(message: { readonly addTarget?: Target; readonly removeTarget?: number }): void {
    const { addTarget: target, removeTarget } = message;
    // Confirmed even if no listener has this id, for example after its subscription was refused.
    if (removeTarget !== undefined) {
      this.listeners.delete(removeTarget);
      this.sendTargetChange('REMOVE', [removeTarget]);
    }
    if (!target) return;
    try {
      this.listen(target);
    } catch (error) {
      if (!(error instanceof DocumentFailure)) throw error;
      // Ends only this subscription and gives the page the reason; the other listeners go on.
      this.sendTargetChange('REMOVE', [target.targetId], {
        cause: { code: error.code, message: error.message },
      });
    }
  }

  /** Sends the changes, and then the message that makes the page show them. */
  notify(collections: ReadonlySet<string>): void {
    // Taken once, so that all listeners of this round share one read time.
    const at = this.access.time();
    let isChanged = false;
    for (const listener of this.listeners.values()) {
      if (![...listener.collections].some((collection) => collections.has(collection))) continue;
      // The call has to stand left of `||`: on the right, it would be skipped for the listeners
      // after the first one with changes.
      isChanged = this.sendChanges(listener, at) || isChanged;
    }
    // An empty list of ids stands for all targets of the stream.
    if (isChanged) this.sendTargetChange('NO_CHANGE', [], { readTime: at, resumeToken: encodeToken(at) });
  }

  private listen(target: Target): void {
    const { targetId } = target;
    // Comes before anything is sent, because both methods throw if a path may not be read or a
    // query isn't supported. The page then gets no 'ADD' for a target that fails here.
    const listener = target.query ? this.byQuery(target) : this.byName(target);
    this.sendTargetChange('ADD', [targetId]);
    // A page that reconnects gets all documents again, which is simpler than keeping a history.
    if (target.resumeToken || target.readTime) this.sendTargetChange('RESET', [targetId]);
    // A listener with the same id is replaced. The new one starts with an empty `known`, so
    // everything it finds is sent.
    this.listeners.set(targetId, listener);
    const at = this.access.time();
    const state = { readTime: at, resumeToken: encodeToken(at) };
    this.sendChanges(listener, at);
    // Follows the documents, since it tells the page that it now has the full result up to this
    // read time.
    this.sendTargetChange('CURRENT', [targetId], state);
    this.sendTargetChange('NO_CHANGE', [], state);
  }

  private byQuery({ targetId, query }: Target): Listener {
    const { store } = this.access;
    if (!query || !isSupported(query.structuredQuery)) throw unsupported();
    const collection = this.readablePath(`${query.parent}/${query.structuredQuery.from[0]?.collectionId}`);
    // Runs again at each change and reads the store anew, so documents that begin or cease to
    // match are noticed.
    const find: Listener['find'] = () =>
      select(store.list(collection), query.structuredQuery).map(([id, document]) => [
        `${collection}/${id}`,
        document,
      ]);
    return { targetId, collections: new Set([collection]), find, known: new Map() };
  }

  private byName({ targetId, documents }: Target): Listener {
    const { store } = this.access;
    const paths = (documents?.documents ?? []).map((name) => this.readablePath(name));
    // Documents that don't exist are left out; if the page had one, `sendChanges` then reports it
    // as gone.
    const find: Listener['find'] = () =>
      paths.flatMap((path) => {
        const document = store.get(path);
        return document ? [[path, document] as const] : [];
      });
    return {
      targetId,
      collections: new Set(paths.map((path) => splitPath(path)[0])),
      find,
      known: new Map(),
    };
  }

  private readablePath(name: string): string {
    const path = pathOf(this.access, name);
    if (!this.access.rules(this.rider, 'read', path)) throw denied();
    return path;
  }

  private sendChanges(listener: Listener, readTime: string): boolean {
    const { store, root } = this.access;
    const { targetId, known } = listener;
    const found = new Map(listener.find());
    // Replaces the listener's map, while the local `known` still holds the old versions for the
    // comparison below.
    listener.known = new Map([...found].map(([path, { updateTime }]) => [path, updateTime]));

    // If the page has a and b, and the listener now finds a with a new time and c, then a and c
    // are sent here and b is reported as gone.
    const changed = [...found].filter(([path, { updateTime }]) => known.get(path) !== updateTime);
    for (const [path, document] of changed) {
      this.send({ documentChange: { document: { name: root + path, ...document }, targetIds: [targetId] } });
    }
    const gone = [...known.keys()].filter((path) => !found.has(path));
    for (const path of gone) {
      const removal = { document: root + path, removedTargetIds: [targetId], readTime };
      // A document that still exists has only stopped matching this target; otherwise it is
      // reported as deleted.
      this.send(store.get(path) ? { documentRemove: removal } : { documentDelete: removal });
    }
    return changed.length + gone.length > 0;
  }

  private sendTargetChange(targetChangeType: string, targetIds: readonly number[], more: object = {}): void {
    this.send({ targetChange: { targetChangeType, targetIds, ...more } });
  }
}
