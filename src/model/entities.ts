/** Every kind of thing that the server knows. */
export enum DomainObjects {
  Action = 'Action',
  Activity = 'Activity',
  Affinity = 'Affinity',
  Comment = 'Comment',
  Consumable = 'Consumable',
  Club = 'Club',
  Event = 'Event',
  Feedback = 'Feedback',
  FeedItem = 'FeedItem',
  Like = 'Like',
  Location = 'Location',
  Message = 'Message',
  Post = 'Post',
  Profile = 'Profile',
  Report = 'Report',
  ReportReasons = 'ReportReasons',
  Reservation = 'Reservation',
  Ride = 'Ride',
  RidingStyle = 'RidingStyle',
  Subscriber = 'Subscriber',
  Room = 'Room',
  Setting = 'Setting',
  Trigger = 'Trigger',
  User = 'User',
  Wishlist = 'Wishlist',
  Bike = 'Bike',
  Gear = 'Gear',
  Mod = 'Mod',
  SharedContact = 'SharedContact',
  FoundContact = 'FoundContact',
}

/** What riders can report to the moderators. */
export const REPORTABLE = [
  DomainObjects.Post,
  DomainObjects.Comment,
  DomainObjects.Profile,
  DomainObjects.Club,
  DomainObjects.Event,
  DomainObjects.Bike,
] as const;
export type Reportable = (typeof REPORTABLE)[number];

/** The kind of a post, in its `data.type`. A recorded ride is an `Activity`: no screen shows `Ride` and `ClubRide`. */
export enum PostType {
  Post = 'posts',
  Ride = 'rides',
  ClubPost = 'club-posts',
  ClubRide = 'club-rides',
  Activity = 'activities',
  Event = 'events',
}

/** Who a post belongs to. */
export enum PostOwnerType {
  Profile = 'profiles',
  Club = 'clubs',
}

/** The kind of an entry of a post's `attachments`. */
export enum PostAttachmentTypes {
  image_with_overlay_card = 'image_with_overlay_card',
  status_bar = 'status_bar',
  text_segment = 'text_segment',
  actions = 'actions',
  layout = 'layout',
  comment_preview = 'comment_preview',
}

/** The blocks of a post, in the order in which they are drawn unless the post says otherwise. */
export enum LayoutOrderingKeys {
  AUTHOR_ROW = 'author_row',
  TEXT_BODY = 'text_body',
  MEDIA_GALLERY = 'media_gallery',
  ATTACHMENTS = 'attachments',
  ACTIVITY_BAR = 'activity_bar',
  FOOTER_ATTACHMENTS = 'footer_attachments',
}

/** How a post's media is shown. */
export enum ClientMediaType {
  video = 'video',
  image = 'image',
  gallery = 'gallery',
}

/** The kind of an uploaded file. */
export enum UploadTypes {
  video = 'video',
  image = 'image',
}

/** The state of the upload of a picture or a video. */
export enum UploadStatus {
  pending = 'pending',
  succeeded = 'succeeded',
  failed = 'failed',
}

/** What moderation says of a picture or a video. It is ready when upload and moderation both succeeded. */
export enum MediaStatus {
  pending = 'pending',
  succeeded = 'succeeded',
  failed = 'failed',
  noResponse = 'no-response',
}

/** How far a media gallery is. */
export enum PublishingStatus {
  PUBLISHED = 'Published',
  FAILED = 'Failed',
  PROCESSING = 'Processing',
  CANCELLED = 'Cancelled',
}

/** The forms in which a video can be played. */
export enum SupportedVideoOutputFormats {
  dash = 'dash',
  hls = 'hls',
  mp4_720p = 'mp4_720p',
  mp4_1080p = 'mp4_1080p',
}

/** The feeds that are always there. */
export enum NamedFeeds {
  LOCAL = 'local',
  GLOBAL = 'global',
  FOLLOWING = 'following',
  CLUB = 'club',
  POSTS = 'posts',
  RIDES = 'rides',
  POSTSCREEN = 'postScreen',
  COMBINED = 'combined',
}

/** Where a place came from: the profile, the rider's choice, or the phone's position. */
export enum LocationSetBy {
  PROFILE = 'profile',
  USER = 'user',
  LOCATION = 'location',
}

/** Who sees a recorded ride: its owner alone, or everybody. */
export enum ActivityPrivacyMode {
  Private = 'private',
  Public = 'public',
}

/** Whether the server has a stretch of a ride that the phone recorded. */
export enum SyncStatus {
  SYNCED = 'SYNCED',
  PENDING = 'PENDING',
}

/** Where a garage product belongs: to what the rider owns, or to the wishlist. */
export enum GarageLocations {
  INVENTORY = 'Inventory',
  WISHLIST = 'Wishlist',
}

export enum EventStatus {
  ACTIVE = 'active',
  CANCELLED = 'cancelled',
  COMPLETED = 'completed',
}

/** The server gives no more events for one part of the map. */
export const MAX_EVENTS_ON_MAP = 200;

/** A rider's answer to an event. */
export enum ReservationStatus {
  ACCEPTED = 'accepted',
  INTERESTED = 'interested',
  DECLINED = 'declined',
}

export enum Themes {
  light = 'light',
  dark = 'dark',
}
