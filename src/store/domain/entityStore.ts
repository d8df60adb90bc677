/*
 * Keeps the loaded records in one map per kind and changes them through three generic actions:
 * merging records in, unsubscribing a list and marking one as deleted. The creators take the kind
 * first and put it in the payload, where `domain` reads it to pick the map that `entityReducer`
 * works on. Other actions with a payload go to the reducers of profiles, posts, events and
 * notifications. Records carry the names of the lists that use them, and `unsubscribe` drops a
 * record once no name is left.
 */
import type { Comment, Liker, Product } from '@/model/records';
import { cleanRecord } from '../cleanRecord';
import { createEntityMap, type EntityMap, entriesOf, withRecords } from './entityMap';
import * as events from './events';
import * as notifications from './notifications';
import * as posts from './posts';
import * as profiles from './profiles';
import { type Bookkeeping, type Subscribers, updateEntity } from './updateEntity';

declare module '@/store/state' {
  interface RootState {
    readonly domain: DomainState;
  }
}

/** Every record that was loaded, once, by kind and id. Lists hold ids only. */
export interface DomainState {
  readonly profiles: profiles.ProfileMap;
  readonly posts: posts.PostMap;
  readonly events: events.EventMap;
  readonly notifications: notifications.NotificationMap;
  readonly comments?: EntityMap<Comment>;
  readonly likes?: EntityMap<Liker>;
  /** The products of a garage: a rider's id and what kind of product. */
  readonly [garage: `${string}:${string}`]: EntityMap<Product> | undefined;
}

type DomainKey = keyof DomainState;
/**
 * Some kinds may have no map, so `undefined` is stripped before the record type is looked up.
 */
type EntityOf<Type extends DomainKey> = NonNullable<DomainState[Type]>[string];

/** The defaults for null in comments and notifications. Profiles, posts and events have theirs beside their reducers. */
const defaults: { readonly [Type in DomainKey]?: Partial<EntityOf<Type>> } = {
  comments: { text: '', authorName: '', accountTypes: [] },
  notifications: { body: '', authorAccountTypes: [] },
};

/**
 * Comments, likes and garages have no map at the start. The default parameter of `entityReducer`
 * supplies an empty one at their first action.
 */
const initialState: DomainState = {
  profiles: createEntityMap(),
  posts: createEntityMap(),
  events: createEntityMap(),
  notifications: createEntityMap(),
};

export const actionTypeKeys = {
  UPDATE_ENTITIES: 'domain/UPDATE_ENTITIES',
  REMOVE_ENTITIES: 'domain/REMOVE_ENTITIES',
  MARK_DELETED: 'domain/MARK_DELETED',
} as const;

/**
 * The kind comes in a call of its own, so that TypeScript can check the entities against the
 * record type of that kind.
 */
const updateEntities =
  <Type extends DomainKey>(type: Type) =>
  (
    entities: Readonly<Record<string, Partial<EntityOf<Type>>>>,
    subscribers?: Subscribers,
    opts: posts.UpdateOptions = {},
  ) => ({ type: actionTypeKeys.UPDATE_ENTITIES, payload: { type, entities, subscribers, opts } });

/**
 * Passes no options, so a record that is already stored is updated too.
 */
const updateSingleEntity =
  <Type extends DomainKey>(type: Type) =>
  (id: string, entity: Partial<EntityOf<Type>>, subscribers?: Subscribers) =>
    updateEntities(type)({ [id]: entity }, subscribers);

/** Unsubscribes a list from its records, or from some of them. Records without another subscriber are removed. */
const removeEntities = (type: DomainKey) => (subscriber: string, ids?: readonly string[]) => ({
  type: actionTypeKeys.REMOVE_ENTITIES,
  payload: { type, subscriber, ids },
});

const markDeleted = (type: DomainKey) => (id: string) => ({
  type: actionTypeKeys.MARK_DELETED,
  payload: { type, id },
});

export const actionCreators = {
  updateEntities,
  updateSingleEntity,
  removeEntities,
  updateComments: updateEntities('comments'),
  updateNotifications: updateEntities('notifications'),
  removePosts: removeEntities('posts'),
  removeComments: removeEntities('comments'),
  removeEvents: removeEntities('events'),
  markDeleted,

  // Nothing uses these.
  markCommentDeleted: markDeleted('comments'),
  updateComment: updateSingleEntity('comments'),
  updateLikes: updateEntities('likes'),
  removeLikes: removeEntities('likes'),
  removeProfiles: removeEntities('profiles'),
  updateEntity,
};

/**
 * The creators return creators, hence the two nested `ReturnType`s.
 */
type EntityAction = ReturnType<
  ReturnType<typeof updateEntities<DomainKey> | typeof removeEntities | typeof markDeleted>
>;

/** Records of any kind. */
type AnyMap = EntityMap<object>;

export function domain(state: DomainState = initialState, action: EntityAction): DomainState {
  // The action that Redux sends at the start has no payload, so the store begins with
  // `initialState` as it stands.
  if (!action.payload) return state;
  switch (action.type) {
    case actionTypeKeys.UPDATE_ENTITIES:
    case actionTypeKeys.REMOVE_ENTITIES:
    case actionTypeKeys.MARK_DELETED: {
      const { type } = action.payload;
      if (!type) return state;
      // Looks at own fields only: a kind named `toString` would otherwise find the function that
      // objects inherit. An unknown kind starts with an empty map.
      const map = Object.hasOwn(state, type) ? state[type] : undefined;
      // The state becomes a new object here even if the map comes back unchanged.
      return { ...state, [type]: entityReducer(map, action) };
    }
    default: {
      // All other actions: each of these reducers handles its own.
      const next = {
        profiles: profiles.profileReducer(state.profiles, action),
        posts: posts.postReducer(state.posts, action),
        events: events.eventReducer(state.events, action),
        notifications: notifications.notificationReducer(state.notifications, action),
      };
      const kinds = Object.keys(next) as (keyof typeof next)[];
      // Compares by identity, so the old state object survives as long as each of the four
      // reducers returns the map it was given. Comments, likes and garages are carried over by the
      // spread.
      return kinds.some((kind) => next[kind] !== state[kind]) ? { ...state, ...next } : state;
    }
  }
}

function entityReducer(map: AnyMap = createEntityMap(), action: EntityAction): AnyMap {
  switch (action.type) {
    case actionTypeKeys.UPDATE_ENTITIES: {
      const { type, entities, subscribers, opts } = action.payload;
      return withRecords(
        map,
        Object.entries(entities ?? {}).flatMap(([id, entity]) => {
          const stored = map[id];
          // An empty list leaves the id out of the changes: the stored record stays as it is, and
          // the given subscribers are not added to it.
          if (stored && opts?.canUpdate === false) return [];
          return [[id, updateEntity<object>(stored, cleanRecord(entity, defaults[type] ?? {}), subscribers)]];
        }),
      );
    }
    case actionTypeKeys.REMOVE_ENTITIES: {
      const { subscriber, ids } = action.payload;
      // `ids` must stay `undefined` if it was left out: that covers every record in the map, while
      // an empty set covers none.
      return subscriber ? unsubscribe(map, subscriber, ids && new Set(ids)) : map;
    }
    case actionTypeKeys.MARK_DELETED: {
      const { id } = action.payload;
      // An id without a record gets one that holds only `isDeleted`, since spreading `undefined`
      // adds nothing.
      return id ? withRecords(map, [[id, { ...map[id], isDeleted: true }]]) : map;
    }
    default:
      return map;
  }
}

/**
 * Removes a list from the subscribers of the records. Records without subscribers are removed, including those that
 * never had any.
 */
function unsubscribe(map: AnyMap, subscriber: string, ids?: ReadonlySet<string>): AnyMap {
  return createEntityMap(
    entriesOf(map).flatMap(([id, record]) => {
      // Records outside `ids` are kept untouched, even those without subscribers.
      if (ids && !ids.has(id)) return [[id, record]];
      const { _subscribers: subscribers = [] }: Bookkeeping = record as Bookkeeping;
      // Removing `a` turns `[a, b]` into `[b]` and leaves nothing of `[a]`, so that record goes.
      // From `[b]` it removes nothing: the length is the same and the record stays the same
      // object.
      const others = subscribers.filter((name) => name !== subscriber);
      if (others.length === 0) return [];
      return [[id, others.length === subscribers.length ? record : { ...record, _subscribers: others }]];
    }),
  );
}
