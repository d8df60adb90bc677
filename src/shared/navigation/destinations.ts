import { ClientMediaType, PostType } from '@/model/entities';
import { EventActivityRoute, OnEventNavigateActions } from '@/model/routes';
import type { SignedInParams, SignedOutParams, TabParams } from './routeParams';

/** A screen that may be opened from outside the application, and its parameters. */
export interface Destination {
  readonly name: keyof Screens;
  readonly params: Readonly<Record<string, unknown>>;
}

/**
 * Validates the destination of a link, a push message or a server record. Returns undefined if the screen must not be
 * opened from outside or a required parameter is missing. Drops parameters that the screen doesn't use, and those that
 * only the server may set, unless it did.
 */
export function parseDestination(
  name: unknown,
  params: Readonly<Record<string, unknown>> | null | undefined,
  isFromServer = false,
): Destination | undefined {
  if (!isOpenable(name)) return undefined;
  const { required = {}, optional = {}, fromServer = {} } = openableScreens[name] as AnyParamChecks;
  const findValid = (checks: Checks) =>
    Object.entries(checks).filter(([field, isValid]) => isValid(params?.[field]));
  const requiredParams = findValid(required);
  if (requiredParams.length < Object.keys(required).length) return undefined;
  const optionalParams = findValid(isFromServer ? { ...optional, ...fromServer } : optional);
  const fields = [...requiredParams, ...optionalParams].map(([field]) => [field, params?.[field]]);
  // Screens above the tabs can't open a tab directly, only the tab navigator with the tab as its parameter.
  if (isTab(name)) return { name: 'Main', params: { screen: name } };
  return { name, params: Object.fromEntries(fields) };
}

type Screens = SignedOutParams & TabParams & SignedInParams;
type ParamsOf<Name extends keyof Screens> = Screens[Name] extends undefined
  ? object
  : NonNullable<Screens[Name]>;

type Check = (value: unknown) => boolean;
type Checks = Readonly<Record<string, Check>>;
type AnyParamChecks = { readonly [Kind in 'required' | 'optional' | 'fromServer']?: Checks };

type RequiredChecks<Params> = {
  [Field in keyof Params as undefined extends Params[Field] ? never : Field]: Check;
};
/** A screen with required parameters has to list all of them. */
type ParamChecks<Params> = (keyof RequiredChecks<Params> extends never
  ? { readonly required?: undefined }
  : { readonly required: RequiredChecks<Params> }) & {
  readonly [Kind in 'optional' | 'fromServer']?: { readonly [Field in keyof Params]?: Check };
};

const text: Check = (value) => typeof value === 'string' && value !== '';
/** Push messages contain only strings. */
const yes: Check = (value) => value === true || value === 'true';
const record: Check = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);
const oneOf =
  (names: Readonly<Record<string, string>>): Check =>
  (value) =>
    Object.values(names).some((name) => name === value);
const tabs: Readonly<Record<keyof TabParams, keyof TabParams>> = {
  Feed: 'Feed',
  Clubs: 'Clubs',
  MyProfile: 'MyProfile',
  Events: 'Events',
  Find: 'Find',
};

const ofProfile = { required: { profileId: text } };
const ofClub = { required: { clubId: text } };
const clubAdministration = { ...ofClub, optional: { clubOwnerId: text, club: record } };
const ofEvent = {
  required: { eventId: text },
  optional: { origin: text, action: oneOf(OnEventNavigateActions) },
};

/**
 * The parameters of the screens that may be opened from outside; `null` for those that must not. For links, the
 * configuration excludes some more, such as forms, to which cards from the server lead.
 */
const openableScreens: { readonly [Name in keyof Screens]: ParamChecks<ParamsOf<Name>> | null } = {
  // Visitors
  Landing: {},
  Login: {},
  RegisterEmail: {},
  ForgotPassword: {},
  Legal: {},
  Privacy: {},

  // Tabs
  Main: { optional: { screen: oneOf(tabs) } },
  Feed: {},
  Clubs: {},
  MyProfile: {},
  Events: {},
  Find: {},

  Post: { required: { postId: text }, optional: { postType: oneOf(PostType), ownerId: text, club: record } },
  Comments: {
    required: { postId: text },
    optional: { postType: oneOf(PostType), ownerId: text, authorName: text, origin: text, anchor: text },
  },
  Likes: { required: { postId: text } },
  Compose: { optional: { composeTitle: text, defaultMediaType: oneOf(ClientMediaType) } },
  HashtagFeed: { required: { hashtag: text } },
  LocationFeed: { required: { locationId: text }, optional: { humanized: text } },

  Profile: ofProfile,
  ProfileGate: ofProfile,
  Followers: ofProfile,
  Followings: ofProfile,
  Bio: ofProfile,
  RidingStyles: {},
  RidingSkills: {},
  BikeV2: { required: { profileId: text, productId: text }, optional: { origin: text } },
  // Only to add a motorcycle.
  AddEditBike: ofProfile,
  AddEditGear: ofProfile,
  GearList: ofProfile,
  WishlistList: ofProfile,
  RidesList: ofProfile,
  ClubsList: ofProfile,
  EventList: { optional: ofProfile.required },
  BlockedUsers: {},

  AddEditClub: { optional: { addClub: yes, clubId: text } },
  Club: ofClub,
  ClubSettings: ofClub,
  ClubMemberList: clubAdministration,
  ClubInvite: ofClub,
  ClubInfo: ofClub,
  ClubAdminLanding: clubAdministration,
  ClubManageMembers: {
    ...ofClub,
    optional: { ...clubAdministration.optional, tabKey: (value) => text(value) || typeof value === 'number' },
  },

  EventDetails: ofEvent,
  Event: ofEvent,
  ComposeEvent: {},
  EventActivity: {
    required: { eventId: text },
    optional: { route: oneOf(EventActivityRoute), eventTitle: text },
  },
  PastReservations: {},
  EventShare: { required: { eventId: text } },

  ActivityDetails: { required: { activityId: text } },
  PastActivities: { optional: { profileId: text } },

  Chats: {},
  Conversation: {
    required: { receiverId: text },
    optional: { profileId: text, fromPush: yes },
    // The author of a link or a post could pretend to be somebody else.
    fromServer: { userName: text },
  },
  Notifications: {},
  Invite: { optional: { origin: text } },
  Contacts: { optional: { tab: text } },

  More: {},
  Settings: {},
  SettingsV2: {},
  AccountSettings: {},
  UpdatePassword: {},
  DeleleAccount: {},
  GeneralStg: {},
  NotificationStg: {},
  LanguagesStg: {},
  HelpCenter: {},
  ReportBug: {},

  Onboarding: null,
  RegisterFacebook: null,
  Report: null,
  AddEditMod: null,
  EventInviteUser: null,
  ComposeTracking: null,
  ActivityMapView: null,
};

const isTab = (name: string) => Object.hasOwn(tabs, name);

const isOpenable = (name: unknown): name is keyof Screens =>
  typeof name === 'string' &&
  Object.hasOwn(openableScreens, name) &&
  openableScreens[name as keyof Screens] !== null;
