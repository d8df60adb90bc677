import type { ContactType, IDP, WelcomeType } from '../../src/model/community';
import type { DomainObjects, ReservationStatus } from '../../src/model/entities';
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

/** Who may sign in as which rider. */
export interface Account {
  readonly email: string;
  /** Salt and scrypt hash; none for riders who sign in elsewhere. */
  readonly password?: string;
  readonly idp: IDP;
  /** The rider's id with Facebook or Apple. */
  readonly subject?: string;
}

/** What keeps a rider signed in on a device. The token itself is known to the device only. */
export interface RefreshToken {
  readonly digest: string;
  readonly deviceId: string;
  readonly goodUntil: number;
}

/** A rider as they are kept; followers, bikes and what else other tables tell is added in answers. */
export interface StoredProfile
  extends Omit<
    RiderProfile,
    'bikes' | 'followers' | 'followersCount' | 'following' | 'followingCount' | 'previews' | 'settings'
  > {
  readonly createdAt: number;
}

/** A notification and the rider whom it tells something. */
export interface StoredNotification extends Notification {
  readonly to: string;
}

/** A bike, a modification or gear, and whom it belongs to. */
export interface StoredProduct {
  readonly turs: Turs;
  readonly type: ProductType;
  readonly product: Product;
}

/** A command that was carried out, kept so that a repeated one is not carried out again. */
export interface Receipt {
  readonly rider: string;
  readonly type: string;
  readonly answer: unknown;
}

/** What a rider, the `source`, did to something: followed a rider, liked a post. Kept under `relationId`. */
export interface Relation {
  readonly source: string;
  readonly sink: string;
  readonly createdAt: number;
}

/** Each rider does each thing once, whatever a phone repeats. */
export const relationId = (source: string, sink: string) => `${source}:${sink}`;

/** Keeps what a command creates. Its id comes from a phone: it must not take the place of something else. */
export function create<T extends object>(table: Table<T>, id: string, record: T): T {
  if (table.has(id)) throw new Refusal(409, 'id_taken');
  return table.put(id, record);
}

/** How often a hashtag was written and chosen, by which search puts the popular ones first. */
export interface Hashtag {
  readonly hashtag: string;
  readonly uses: number;
}

export interface Reservation extends Relation {
  readonly status: ReservationStatus;
}

/** A ride as its rider's phone has announced it. It gets its post once all its windows are there. */
export interface StoredRide {
  readonly owner: string;
  readonly data: RidePostData;
  readonly location?: Location;
  /** The ids of its windows, in the order in which they were ridden. */
  readonly windows: readonly string[];
}

/** A part of the way of a ride. */
export interface RideWindow {
  /** What the phone has recorded. */
  readonly fixes: readonly LocationFix[];
  /** The same on the map's roads, as far as it knows them. */
  readonly route: readonly LocationFix[];
}

/** Windows are kept one by one: a long ride has hundreds. */
export const windowKey = (activityId: string, windowId: string) => `${activityId}:${windowId}`;

export interface Report extends Relation {
  readonly entityType: DomainObjects;
  readonly reportedUserId?: string;
  readonly reason: string;
  readonly userMessage: string;
}

/** A short link, kept under the last part of its address. */
export interface ShortLink {
  readonly owner: string;
  /** Under which name the owner's device knows these services. */
  readonly host: string;
  /** A path of these services, or an address of the application's own scheme. */
  readonly target: string;
}

/** Every table of the services; a feature that needs one more adds its line here. */
export function openTables(state: State) {
  const table = <T extends object>(name: string) => state.add(name, (note) => new Table<T>(note));
  return {
    /** By the rider's profile id. */
    accounts: table<Account>('accounts'),
    refreshTokens: table<readonly RefreshToken[]>('refreshTokens'),
    /** By the rider's profile id, as are the settings. */
    profiles: table<StoredProfile>('profiles'),
    /** When a profile was deleted. */
    deletedProfiles: table<{ readonly at: number }>('deletedProfiles'),
    settings: table<SettingsState>('settings'),
    /** How often a rider, the `source`, opened the profile of another. */
    visits: table<Relation & { readonly count: number }>('visits'),
    notifications: table<StoredNotification>('notifications'),
    /** The language that the rider's application asked for last: push messages come in it. */
    languages: table<{ readonly tag: Language }>('languages'),
    /** The keys of the hints that a rider has seen. */
    seenConsumables: table<readonly string[]>('seenConsumables'),
    /** By the product's client id. */
    products: table<StoredProduct>('products'),
    /** What riders added to the catalogue of skills. */
    customSkills: table<Skill>('customSkills'),
    /** By the report's client id. */
    feedback: table<{ readonly from: string; readonly report: unknown }>('feedback'),

    /** By the command's envelope id. */
    receipts: table<Receipt>('receipts'),

    /** Grouped by author. */
    posts: state.add('posts', (note) => new GroupedTable<Post>(note, ({ ownerId }) => ownerId)),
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
    /** Whom a rider, the `source`, knows outside of Brumo. */
    acquaintances: table<Relation & { readonly type: ContactType }>('acquaintances'),
    blocks: table<Relation>('blocks'),
    /** Which new riders a rider has welcomed, and whom they did not want to see. */
    welcomes: table<Relation & { readonly type: WelcomeType }>('welcomes'),
    events: table<Event>('events'),
    reservations: table<Reservation>('reservations'),
    reports: table<Report>('reports'),
    shortLinks: table<ShortLink>('shortLinks'),
  };
}

export type Tables = ReturnType<typeof openTables>;
