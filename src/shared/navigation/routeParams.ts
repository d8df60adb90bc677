/*
 * Declares which parameters the screens take and merges the three maps into React Navigation's
 * global `RootParamList`, against which a plain `useNavigation` checks screen names and
 * parameters. `undefined` means that a screen takes no parameters, and a union with `undefined`
 * that they may be left out. The types vanish at compile time, so they don't check values that
 * arrive at run time: an optional field can be missing, and even a required one is only as good as
 * what the caller passed.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { TermsRequired } from '@/api/session';
import type { GarageLocations, PostType, Reportable } from '@/model/entities';
import type {
  Club,
  Event,
  FinishedRide,
  LocalMedia,
  Location,
  ModType,
  Post,
  PostAttachment,
  PostParent,
  RidePostData,
  RoutePoint,
} from '@/model/records';
import type { EventActivityRoute, OnEventNavigateActions } from '@/model/routes';
import type { FacebookToken } from '@/platform/facebookLogin';

// The parameters of each screen. Links and push messages can open screens too, with any values.

export type SignedOutParams = {
  Landing: undefined;
  Login: undefined;
  RegisterEmail: undefined;
  /** The state of the Facebook sign-in when the server asked for the terms to be accepted. The token is a secret. */
  RegisterFacebook: { data: TermsRequired['data']; token: FacebookToken };
  ForgotPassword: undefined;
  Legal: undefined;
  /**
   * `SignedInParams` has this name too. `RootParamList` extends both maps, so the two entries need
   * identical types, or the interface doesn't compile.
   */
  Privacy: undefined;
};

export type TabParams = {
  Feed: undefined;
  Clubs: undefined;
  MyProfile: undefined;
  Events: undefined;
  Find: undefined;
};

/**
 * These small interfaces hold the id that a group of screens requires. `Partial` of one makes the
 * id optional, as in `EventList`.
 */
interface ProfileParams {
  profileId: string;
}
interface ClubParams {
  clubId: string;
}
interface EventParams {
  eventId: string;
}
interface EventDetailsParams extends EventParams {
  origin?: string;
  action?: OnEventNavigateActions;
}
/**
 * Only the club's id is required. A screen that gets no `club` or `clubOwnerId` has just the id to
 * go by.
 */
interface ClubAdministrationParams extends ClubParams {
  clubOwnerId?: string;
  club?: Club;
}
interface ProductEditorParams extends ProfileParams {
  /** Absent for a new product. */
  productId?: string;
  isAdd?: boolean;
}

/** The initial state of the compose screen. */
export interface ComposeParams {
  composeTitle?: string;
  type?: PostType;
  /**
   * Both this and `parent` accept null as well as being left out, so a nullable value can be
   * passed on without conversion.
   */
  locationId?: string | null;
  parent?: PostParent | null;
  disableDuplicatePost?: boolean;
  disableShareableDropdown?: boolean;
  disableMedia?: boolean;
  defaultMediaType?: 'image' | 'gallery' | 'video';
  localMedia?: readonly LocalMedia[];
  setMediaLoading?: boolean;
  /** This and the next two are set when a post is edited. */
  postId?: string;
  data?: Post;
  attachments?: readonly PostAttachment[];
}

/** A ride that is being edited: its post's id and the post's data. */
export interface SavedRide extends RidePostData, Pick<Post, 'id' | 'mediaGallery' | 'localMedia'> {}

/**
 * A type alias and not an interface: React Navigation's `ParamListBase` has an index signature, to
 * which an interface isn't assignable.
 */
export type SignedInParams = {
  /**
   * The tabs are nested in this screen, so a tab can be opened from outside with `navigate('Main',
   * { screen: 'Feed' })`. Without parameters, `Main` opens as it is.
   */
  Main: NavigatorScreenParams<TabParams> | undefined;

  /**
   * Only the post's id is required. The other fields are extras that a caller may not have.
   */
  Post: { postId: string; postType?: PostType; ownerId?: string; club?: Club };
  Comments: {
    postId: string;
    ownerId?: string;
    postType?: PostType;
    authorName?: string;
    /** The field's initial text. */
    data?: { readonly data: { readonly text?: string; readonly richText?: string | null } };
    readOnly?: boolean;
    origin?: string;
    anchor?: string;
    viewedCommentPreview?: boolean;
  };
  Likes: { postId: string };
  Compose: ComposeParams | undefined;
  HashtagFeed: { hashtag: string };
  LocationFeed: { locationId: string; humanized?: string };
  Report: { entityType: Reportable; reportedId: string; profileId?: string; username?: string };

  Profile: ProfileParams;
  ProfileGate: ProfileParams;
  Followers: ProfileParams;
  Followings: ProfileParams;
  Bio: ProfileParams;
  RidingStyles: undefined;
  RidingSkills: undefined;
  BikeV2: ProfileParams & { productId: string; origin?: string };
  AddEditBike: ProductEditorParams & { initialMediaIndex?: number };
  AddEditMod: ProductEditorParams & { parentId?: string | null; modType?: ModType | null };
  AddEditGear: ProductEditorParams & { location?: GarageLocations | null };
  GearList: ProfileParams;
  WishlistList: ProfileParams;
  RidesList: ProfileParams;
  ClubsList: ProfileParams;
  /** By default the rider's own events. */
  EventList: Partial<ProfileParams> | undefined;
  BlockedUsers: undefined;

  /**
   * Also a tab in `TabParams`, with the same type, as `RootParamList` requires of names that occur
   * twice.
   */
  Clubs: undefined;
  Club: ClubParams & { newlyCreated?: boolean };
  /**
   * Not based on `ClubParams`, because there the id is required, and here even the whole object
   * may be absent.
   */
  AddEditClub: { addClub?: boolean; clubId?: string } | undefined;
  ClubSettings: ClubParams;
  ClubMemberList: ClubAdministrationParams;
  ClubInvite: ClubParams;
  ClubInfo: ClubParams;
  ClubAdminLanding: ClubAdministrationParams;
  ClubManageMembers: ClubAdministrationParams & { tabKey?: number | string };

  EventDetails: EventDetailsParams;
  Event: EventDetailsParams;
  ComposeEvent: { initData?: Event; location?: Location } | undefined;
  EventActivity: EventParams & { route?: EventActivityRoute; eventTitle?: string };
  PastReservations: undefined;
  EventShare: EventParams;
  EventInviteUser: { event: Event };

  /**
   * Takes either a ride that was just finished or the data of a saved post. Code that reads
   * `initData` has to tell the two apart before it uses fields that only one of them has.
   */
  ComposeTracking: { initData: FinishedRide | SavedRide };
  ActivityDetails: { activityId: string };
  ActivityMapView: { coordinates: readonly RoutePoint[] };
  /** Without a rider, the list is that of the signed-in one. */
  PastActivities: Partial<ProfileParams> & { via?: string };

  Chats: undefined;
  Conversation: { receiverId: string; profileId?: string; userName?: string; fromPush?: boolean };
  Notifications: undefined;
  Invite: { origin?: string } | undefined;
  Contacts: { tab?: string } | undefined;

  More: undefined;
  Settings: undefined;
  SettingsV2: undefined;
  AccountSettings: undefined;
  GeneralStg: undefined;
  NotificationStg: undefined;
  LanguagesStg: undefined;
  UpdatePassword: undefined;
  DeleleAccount: undefined;
  HelpCenter: undefined;
  ReportBug: undefined;
  Privacy: undefined;

  Onboarding: undefined;
};

/**
 * `declare global` is allowed only in a module, which the imports make of this code. The interface
 * merges with the library's empty one of the same name.
 */
declare global {
  namespace ReactNavigation {
    /** The default type for `useNavigation`. */
    interface RootParamList extends SignedOutParams, TabParams, SignedInParams {}
  }
}
