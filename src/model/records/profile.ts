import type { AgreementOptions } from '../commands';
import type { AccountTypeKeys } from '../community';
import type { Themes } from '../entities';
import type { LocalMedia, MediaGallery } from './gallery';
import type { Bike, Product } from './garage';
import type { Location } from './location';
import type { RidingStyle } from './ridingStyle';
import type { Skill } from './skill';

/** The fields of a rider that lists contain. */
export interface ProfileSummary {
  readonly _id: string;
  readonly username: string;
  readonly avatarUrl?: string;
  readonly accountTypes?: readonly AccountTypeKeys[];
  readonly location?: Location;
}

/** A rider, as the server sends them. */
export interface RiderProfile extends ProfileSummary, PrivateProfile {
  readonly bio: string;
  readonly location: Location;
  readonly accountTypes: readonly AccountTypeKeys[];
  /** The cover of the profile. */
  readonly bannerImage?: string;
  readonly ridingStyles: readonly RidingStyle[];
  readonly ridingSkills?: readonly Skill[];
  readonly yearsRiding?: number | null;
  readonly mediaGallery?: MediaGallery;
  readonly bikes: readonly Bike[];
  readonly followers: readonly ProfileReference[];
  readonly followersCount: number;
  /** Plain ids occur in what phones stored long ago. */
  readonly following: readonly (ProfileReference | string)[];
  readonly followingCount: number;
  readonly previews: ProfilePreviews;
  readonly createdAt?: number;
  readonly lastSeen?: number;
  readonly isAdmin: boolean;
  readonly isBeta: boolean;
  readonly isSupport: boolean;
}

/** The fields that only a rider's own profile contains. */
export interface PrivateProfile {
  /** False means that the first-run setup is still to be done. */
  readonly viewedTutorial?: boolean;
  readonly TOSAgreements?: AgreementRecord;
  /** Empty when the server refused a choice: then it is unknown which one applies. */
  readonly marketingAgreements?: Partial<AgreementRecord>;
  readonly settings?: ProfileSettings;
  readonly appVersionMeta?: AppVersionMeta;
  readonly adminSettings?: {
    /** Which servers the application can talk to, by the phone's system ("android"). */
    readonly deployments?: Readonly<
      Record<string, readonly { readonly key: string; readonly name: string }[]>
    >;
  };
  /** The rider's id with Facebook. */
  readonly facebookId?: string;
}

/** A rider as the store keeps them: complete, with defaults for what the server did not send. */
export interface Profile extends RiderProfile {
  /** True while the record contains only defaults or parts; false once the server sent the whole profile. */
  readonly initial: boolean;
  /** The server no longer has this rider. */
  readonly isDeleted: boolean;
  /** Why the last request for the whole profile failed, as long as it has not come. */
  readonly fetchError?: unknown;
  readonly network: RiderNetwork;
  /** Pictures that were picked on this device and are not uploaded yet. */
  readonly localMedia: readonly LocalMedia[] | null;
  /** The profile picture that was just picked on this device. */
  readonly deviceUri?: string | null;
  /** Every riding style that there is to choose from. */
  readonly availableRidingStyles: readonly RidingStyle[];
  readonly editingBike: Bike;
  /** Of the form in which the profile is edited. */
  readonly isValid: boolean;
  readonly isLoading: boolean;
}

export interface ProfileReference {
  readonly _id: string;
}

/** By section of the profile ("Bike", "Club", …): how much there is, and the first of it. */
interface ProfilePreviews {
  readonly Bike?: ProfilePreview<Bike>;
  readonly [section: string]: ProfilePreview | undefined;
}

export interface ProfilePreview<Item extends Product = Product> {
  readonly count: number;
  /** May contain fewer than `count`, and is empty for all sections outside the garage. */
  readonly details: readonly Item[];
}

/** How a rider answered a legal question. */
export interface AgreementRecord {
  readonly agreement: AgreementOptions;
  /** Of the document. */
  readonly version: number;
  /** A date when it is sent, its text when it comes back. */
  readonly date: Date | string | null;
}

interface ProfileSettings {
  readonly isMetric: boolean;
  readonly theme: Themes;
  readonly videoAutoplay: boolean;
}

/** The version of the application that a rider used last. */
export interface AppVersionMeta {
  readonly version: string;
  readonly platform: string;
  readonly patch?: string;
  readonly appVersion?: string;
}

/** The riders with whom a rider interacts most. They are suggested first for a mention. */
export interface RiderNetwork {
  readonly mostInteracted: readonly { readonly sink: ProfileSummary }[];
}

/** The rider `source` has blocked the rider `sink`. Neither sees the other. */
export interface Block {
  readonly source: ProfileSummary;
  readonly sink: ProfileSummary;
}
