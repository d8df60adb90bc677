/**
 * Names from the production server's own data. The application and the local services use none of them, so what is
 * added or changed here has no effect.
 */
import { FeedBase, feedKeyMap } from './feeds';

/** The event that a notification is about. */
export enum NotificationTypes {
  POST_COMMENT = 'POST_COMMENT',
  RIDE_COMMENT = 'RIDE_COMMENT',
  POST_COMMENT_COMMENT = 'POST_COMMENT_COMMENT',
  RIDE_COMMENT_COMMENT = 'RIDE_COMMENT_COMMENT',
  MESSAGE = 'MESSAGE',
  POST = 'POST',
  RESTORED_REVIEWABLE = 'RESTORED_REVIEWABLE',
  DELETED_REVIEWABLE = 'DELETED_REVIEWABLE',
  RIDE = 'RIDE',
  ACCOLADE = 'ACCOLADE',
  POST_LIKE = 'POST_LIKE',
  RIDE_LIKE = 'RIDE_LIKE',
  FOLLOWER = 'FOLLOWER',
  APP_UPDATE = 'APP_UPDATE',
  GROUPED_NOTIFICATIONS = 'GROUPED_NOTIFICATIONS',
  CLUB_INVITE = 'CLUB_INVITE',
  JOIN_CLUB = 'JOIN_CLUB',
  LEAVE_CLUB = 'LEAVE_CLUB',
  CLUB_INVITE_ACCEPTED = 'CLUB_INVITE_ACCEPTED',
  CLUB_INVITE_DECLINED = 'CLUB_INVITE_DECLINED',
  CLUB_JOIN_REQUEST = 'CLUB_JOIN_REQUEST',
  CLUB_POST_ADDED = 'CLUB_POST_ADDED',
  REJECTED_MEDIA = 'REJECTED_MEDIA',
  MEDIA_PROCESSING_SUCCESS = 'MEDIA_PROCESSING_SUCCESS',
}

export enum NotificationSettingsKeys {
  posts = 'posts',
  followers = 'followers',
  messages = 'messages',
  comments = 'comments',
  likes = 'likes',
  clubinvites = 'clubinvites',
  admin = 'admin',
  mentions = 'mentions',
  events = 'events',
}

export enum SettingsGroupTypes {
  NOTIFICATION = 'notifications',
}

/** The kind of a reported thing. */
export enum ReportTypes {
  Post = 'Post',
  Comment = 'Comment',
  Profile = 'Profile',
  Club = 'Club',
}

/** The origin of a command that the server sends to itself. */
export enum ActionSources {
  lambda = 'brumo-lambda',
  node = 'brumo-node',
  firebase = 'brumo-firebase',
  nodev2 = 'brumo-node-v2',
}

/** The state of a change on the server. */
export enum StatusUpdates {
  READY = 'READY',
  PENDING = 'PENDING',
  FAILED = 'FAILED',
}

/** Why a post went into review. */
export enum ReviewReason {
  MODERATION = 'moderation',
  REPORTS = 'reports',
  ADMIN = 'admin',
}

/** The kind of a contact's address. */
export enum ContactIdType {
  Email = 'Email',
  Phone = 'Phone',
  Facebook = 'Facebook',
}

export enum FirestoreCollections {
  notifications = 'notifications',
  deletedNotifications = 'deletedNotifications',
  notificationSettings = 'notificationSettings',
  unsubscribedChannels = 'unsubscribedChannels',
  uiPreferences = 'uiPreferences',
  settings = 'settings',
}

export enum PubSubTopics {
  PROFILE_UPDATE = 'profileUpdate',
  EVERY_MINUTE = 'everyMinute',
  EVENT_UPDATE = 'eventUpdate',
  FIREBASE_ACTIONS = 'firebaseActions',
  FIREBASE_MONGO_SYNC = 'firebaseMongoSync',
}

/** How far the server is with a video. */
export enum VideoProcessingStatus {
  COMPLETE = 'Complete',
  INGEST = 'Ingest',
  FAILED = 'Failed',
  MODERATOR_REJECT = 'ModeratorReject',
  MODERATOR_COMPLETE = 'ModeratorComplete',
}

export enum ResourceLifecycle {
  Published = 'Published',
}

export enum ColorModes {
  light = 'light',
  dark = 'dark',
}

export enum RelativeTimingType {
  CREATED_AT = 'CREATED_AT',
  FIRST_MIDNIGHT = 'FIRST_MIDNIGHT',
}

export enum CheckpointKeys {
  FOLLOW = 'FOLLOW',
  LIKE_A_POST = 'LIKE_A_POST',
  RECOMMEND_USER = 'RECOMMEND_USER',
  RECOMMEND_CLUB = 'RECOMMEND_CLUB',
  RECOMMEND_EVENT = 'RECOMMEND_EVENT',
  CUSTOM_MESSAGE = 'CUSTOM_MESSAGE',
}

export enum CheckpointCondition {
  ALWAYS = 'ALWAYS',
  NO_BIKE = 'NO_BIKE',
  NO_POST = 'NO_POST',
  NO_CLUB_MEMBERSHIP = 'NO_CLUB_MEMBERSHIP',
  NO_EVENT_RSVPS = 'NO_EVENT_RSVPS',
  NO_LOCATION = 'NO_LOCATION',
  NO_AVATAR = 'NO_AVATAR',
  NO_ACTIVITIES = 'NO_ACTIVITIES',
  HAS_BIKE = 'HAS_BIKE',
  HAS_POST = 'HAS_POST',
  HAS_CLUB_MEMBERSHIP = 'HAS_CLUB_MEMBERSHIP',
  HAS_EVENT_RSVPS = 'HAS_EVENT_RSVPS',
  HAS_LOCATION = 'HAS_LOCATION',
  HAS_AVATAR = 'HAS_AVATAR',
  HAS_ACTIVITIES = 'HAS_ACTIVITIES',
}

export enum CheckpointConditionFailed {
  progress = 'progress',
  wait = 'wait',
}

/** The feed of new posts in one language. */
export const newLanguageFeedKey = (language: string) => feedKeyMap(FeedBase.GLOBAL)(`new-${language}`);
