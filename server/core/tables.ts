import type { ContactType, IDP, WelcomeType } from '../../src/model/community';
import type { Reportable, ReservationStatus } from '../../src/model/entities';
import type {
  Comment,
  Event,
  Location,
  LocationFix,
  Notification,
  Post,
  Product,
  ProductType,
  RidePostData,
  RiderProfile,
  SettingsState,
  Skill,
  Turs,
} from '../../src/model/records';
import { Refusal } from './http';
import type { State } from './state';
import { GroupedTable, Table } from './table';
import type { Language } from './texts';

/** The credentials of a rider. */
export interface Account {
  readonly email: string;
  /** Salt and scrypt hash; none for riders who sign in elsewhere. */
  readonly password?: string;
  readonly idp: IDP;
  /** The rider's id with Facebook or Apple. */
  readonly subject?: string;
}

/** A refresh token. Only the device knows the token itself; here is its hash. */
interface RefreshToken {
  readonly digest: string;
  readonly deviceId: string;
  readonly goodUntil: number;
}

/** A profile as it is stored. Responses add what other tables hold, such as followers and bikes. */
export interface StoredProfile
  extends Omit<
    RiderProfile,
    'bikes' | 'followers' | 'followersCount' | 'following' | 'followingCount' | 'previews' | 'settings'
  > {
  readonly createdAt: number;
}

/** Phones keep `muteVideo` to themselves: a value from here would switch off the sound. */
export type StoredSettings = Omit<SettingsState, 'muteVideo'>;

/** A notification and its recipient. */
export interface StoredNotification extends Notification {
  readonly to: string;
}

/** A bike, a modification or gear, with its owner. */
export interface StoredProduct {
  readonly turs: Turs;
  readonly type: ProductType;
  readonly product: Product;
}

/** The stored result of a command, so that a repeated command is not executed again. */
interface Receipt {
  readonly rider: string;
  readonly type: string;
  readonly response: unknown;
}

/** A relation of a rider, the `source`, to something: follows a rider, likes a post. Its key is `relationId`. */
export interface Relation {
  readonly source: string;
  readonly sink: string;
  readonly createdAt: number;
}

/** The key allows one relation per pair, even if a phone repeats its command. */
export const relationId = (source: string, sink: string) => `${source}:${sink}`;

/** Adds a relation, or replaces that of the same pair. */
export const putRelation = <T extends Relation>(table: Table<T>, relation: T): T =>
  table.put(relationId(relation.source, relation.sink), relation);

/** Adds a record that a command creates. Its id comes from a phone, so it must not overwrite another record. */
export function create<T extends object>(table: Table<T>, id: string, record: T): T {
  if (table.has(id)) throw new Refusal(409, 'id_taken');
  return table.put(id, record);
}

/** How often a hashtag was used. Search lists popular ones first. */
interface Hashtag {
  readonly hashtag: string;
  readonly uses: number;
}

interface Reservation extends Relation {
  readonly status: ReservationStatus;
}

/** A recorded ride, as the phone has announced it. Its post is created when all of its windows have arrived. */
export interface StoredRide {
  readonly owner: string;
  readonly data: RidePostData;
  readonly location?: Location;
  /** The ids of its windows, in order. */
  readonly windows: readonly string[];
}

/** One window of a ride: a part of its positions. */
interface RideWindow {
  /** The recorded positions. */
  readonly fixes: readonly LocationFix[];
  /** The positions matched to the map's roads, where possible. */
  readonly route: readonly LocationFix[];
}

/** Each window is a record of its own, since a long ride has hundreds. */
export const windowKey = (activityId: string, windowId: string) => `${activityId}:${windowId}`;

interface Report extends Relation {
  readonly entityType: Reportable;
  readonly reportedUserId?: string;
  readonly reason: string;
  readonly userMessage: string;
}

/** A short link. Its key is the last part of its URL. */
interface ShortLink {
  readonly owner: string;
  /** The host under which the owner's device reaches these services. */
  readonly host: string;
  /** A path of these services, or an address of the application's own scheme. */
  readonly target: string;
}

/** All tables of the services. A feature that needs another one adds it here. */
export function openTables(state: State) {
  const table = <T extends object>(name: string) => state.add(name, (change) => new Table<T>(change));
  return {
    /** By the rider's profile id. */
    accounts: table<Account>('accounts'),
    refreshTokens: table<readonly RefreshToken[]>('refreshTokens'),
    /** By the rider's profile id, as are the settings. */
    profiles: table<StoredProfile>('profiles'),
    /** When a profile was deleted. */
    deletedProfiles: table<{ readonly at: number }>('deletedProfiles'),
    settings: table<StoredSettings>('settings'),
    /** How often a rider, the `source`, opened the profile of another. */
    visits: table<Relation & { readonly count: number }>('visits'),
    notifications: table<StoredNotification>('notifications'),
    /** The language of the rider's last request, for push messages. */
    languages: table<{ readonly tag: Language }>('languages'),
    /** The keys of the hints that a rider has closed. */
    seenConsumables: table<readonly string[]>('seenConsumables'),
    /** By the product's client id. */
    products: table<StoredProduct>('products'),
    /** By the same id: a phone whose form was open meanwhile must not bring them back. */
    deletedProducts: table<{ readonly owner: string }>('deletedProducts'),
    /** Skills that riders have added to the catalogue. */
    customSkills: table<Skill>('customSkills'),
    /** By the report's client id. */
    feedback: table<{ readonly from: string; readonly report: unknown }>('feedback'),

    /** By the command's envelope id. */
    receipts: table<Receipt>('receipts'),

    /** Grouped by author. */
    posts: state.add('posts', (change) => new GroupedTable<Post>(change, ({ ownerId }) => ownerId)),
    /** By the activity id. */
    rides: table<StoredRide>('rides'),
    /** By `windowKey`. */
    rideWindows: table<RideWindow>('rideWindows'),
    hiddenPosts: table<Relation>('hiddenPosts'),
    favorites: table<Relation>('favorites'),
    likes: table<Relation>('likes'),
    comments: table<Comment>('comments'),
    /** By the hashtag without its "#". */
    hashtags: table<Hashtag>('hashtags'),
    follows: table<Relation>('follows'),
    /** Contacts that a rider, the `source`, has outside of Brumo. */
    acquaintances: table<Relation & { readonly type: ContactType }>('acquaintances'),
    blocks: table<Relation>('blocks'),
    /** The new riders whom a rider has welcomed or dismissed. */
    welcomes: table<Relation & { readonly type: WelcomeType }>('welcomes'),
    events: table<Event>('events'),
    reservations: table<Reservation>('reservations'),
    reports: table<Report>('reports'),
    shortLinks: table<ShortLink>('shortLinks'),
  };
}

export type Tables = ReturnType<typeof openTables>;
