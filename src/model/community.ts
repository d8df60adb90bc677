/** Where a rider signs in. */
export enum IDP {
  BRUMO = 'brumo',
  FACEBOOK = 'facebook',
  APPLE = 'apple',
}

/** A rider's role in the community, shown as a badge. */
export enum AccountTypeKeys {
  ADMIN = 'Admin',
  BUSINESS = 'Business',
  COMMUNITY_CHAMPION = 'Community_Champion',
  INFLUENCER = 'Influencer',
}

/** A rider's role in a club. */
export enum Roles {
  MEMBER = 'member',
  OWNER = 'owner',
  MODERATOR = 'moderator',
}

/** What a role in a club allows. */
export enum Permissions {
  changeRole = 'change-role',
  writePost = 'write-post',
  readPost = 'read-post',
  removeUserPost = 'remove-user-post',
  pinPost = 'pin-post',
  removeUser = 'remove-user',
  banUser = 'ban-user',
  leave = 'leave',
  inviteUser = 'invite-user',
  manageJoinRequest = 'manage-join-request',
  deleteClub = 'delete-club',
  archiveClub = 'archive-club',
  changeVisibility = 'change-visibility',
  editClub = 'edit-club',
  adminDashboard = 'admin-dashboard',
}

export enum BannedStatus {
  banned = 'banned',
  unbanned = 'unbanned',
}

/** The state of a request or an invitation to join a club. */
export enum InviteStatus {
  requestedJoin = 'requestedJoin',
  invited = 'invited',
  accepted = 'accepted',
  declined = 'declined',
}

/** A rider's relation to a club. */
export enum ClubRoleStatus {
  owner = 'owner',
  admin = 'admin',
  moderator = 'moderator',
  member = 'member',
  invited = 'invited',
  requestedJoin = 'requestedJoin',
  banned = 'banned',
  guest = 'guest',
}

/** Who may share a post. */
export enum ShareableSettings {
  ResourceOwner = 'ResourceOwner',
  ResourceModerators = 'ResourceModerators',
  OwnersSubscribers = 'OwnersSubscribers',
  ResourceSubscribers = 'ResourceSubscribers',
  Everyone = 'Everyone',
}

/** Why the server recommends something. */
export enum RecommendationReasons {
  CREATED_BY_FOLLOWING = 'CREATED_BY_FOLLOWING',
  CREATED_NEARBY = 'CREATED_NEARBY',
  CREATED_BY_HIGH_INCOMING_AFFINITY = 'CREATED_BY_HIGH_INCOMING_AFFINITY',
  JOINED_BY_HIGH_INCOMING_AFFINITY = 'JOINED_BY_HIGH_INCOMING_AFFINITY',
}

/** What a rider did with the card of a new rider. */
export enum WelcomeType {
  Like = 'Like',
  Dismiss = 'Dismiss',
  VisitProfile = 'VisitProfile',
}

/** The source of a rider's contacts. */
export enum ContactType {
  Device = 'Device',
  Facebook = 'Facebook',
}
