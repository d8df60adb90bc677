import type { BannedStatus, InviteStatus, Permissions, Roles, ShareableSettings } from '../community';
import type { Location } from './location';
import type { RidingStyle } from './ridingStyle';

/** A club, as the realtime database stores it. Its id is that of the command that made it. */
export interface Club {
  /** The record's key; readers add it. */
  readonly _id: string;
  readonly name: string;
  readonly description: string;
  /** Empty when the club has none. */
  readonly rules: string;
  readonly location: Location;
  /** Only members see its posts, and new members have to be approved. */
  readonly isPrivate: boolean;
  /** Only members see who is a member. */
  readonly isListPrivate: boolean;
  /** Riders cannot copy their own posts into the club. */
  readonly isPostDuplicationDisabled: boolean;
  /** Whose posts may be shared outside the club. */
  readonly shareable: readonly ShareableSettings[];
  readonly groupType: Partial<ClubType>;
  readonly ridingStyles: readonly Pick<RidingStyle, '_id' | 'style'>[];
  readonly clubBanner?: string;
  readonly owner: ClubUser;
  readonly memberCount: number;
  /** Nobody can write any more. */
  readonly archived: boolean;
  readonly archivedAt?: number;
}

/** The fields of a club that its form edits. The server sets all others. */
export type EditableClub = Pick<
  Club,
  | 'name'
  | 'description'
  | 'location'
  | 'isPrivate'
  | 'isListPrivate'
  | 'isPostDuplicationDisabled'
  | 'shareable'
  | 'rules'
  | 'groupType'
  | 'ridingStyles'
>;

/** A club in a list. A search result contains only a part of the record. */
export type ClubSummary = Pick<Club, '_id' | 'name'> & Partial<Club>;

/** A club in the list of one rider's clubs. */
export interface MyClub extends Club {
  /** The highest comes first. */
  readonly sortPriority: number;
}

export interface ClubType {
  readonly _id: string;
  /** The English name, which is also the key of its translation. */
  readonly name: string;
}

/** What clubs store about a rider. */
export interface ClubUser {
  readonly userId: string;
  readonly userName: string;
  readonly avatar: string;
}

/** A rider in one of the lists of a club. */
export interface ClubEntry extends ClubUser {
  /** The entry's key; readers add it. */
  readonly _id: string;
}

export interface ClubMember extends ClubUser {
  readonly joinedAt: number;
}

/** A rider's relation to a club. Without a record there is none. */
export interface UserClubRole {
  readonly role?: Roles;
  readonly bannedStatus?: BannedStatus;
  readonly inviteStatus?: InviteStatus;
  /** The member whose invitation is open. */
  readonly invitedBy?: string;
}

/** What each role may do. The application has no table of its own. */
export type ClubRolePermissions = Readonly<
  Partial<Record<Roles, Readonly<Partial<Record<Permissions, boolean>>>>>
>;
