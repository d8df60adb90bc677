/** What a notification channel is about: the first part of its key. */
export enum ChannelDomains {
  club = 'club',
  feed = 'feed',
  message = 'message',
  post = 'post',
  ride = 'ride',
  user = 'user',
  mention = 'mention',
  admin = 'admin',
  posts = 'posts',
  followers = 'followers',
  messages = 'messages',
  comments = 'comments',
  likes = 'likes',
  clubinvites = 'clubinvites',
  mentions = 'mentions',
  event = 'event',
}

/** The qualifier: the last part of a channel key. */
export enum ChannelQualifiers {
  comments = 'comments',
  invites = 'invites',
  likes = 'likes',
  membership = 'membership',
  posts = 'posts',
  admin = 'admin',
  recommendations = 'recommendations',
  scheduling = 'scheduling',
}

/** The category of an in-app notification, which gives it its icon and colour. */
export enum NotificationCategories {
  club = 'club',
  message = 'message',
  like = 'like',
  comment = 'comment',
  follow = 'follow',
  accolade = 'accolade',
  admin = 'admin',
  event = 'event',
  recommendation = 'recommendation',
}

/** The type of a message that the server sends to a running application through the push channel. */
export enum ChannelMessageTypes {
  AFFINITY_MUTUAL_NEW = 'AFFINITY_MUTUAL_NEW',
  POST_RESTORE = 'POST_RESTORE',
  POST_REVIEW = 'POST_REVIEW',
  POST_DELETE = 'POST_DELETE',
  POST_MEDIA_SUCCESS = 'POST_MEDIA_SUCCESS',
  POST_MEDIA_FAILURE = 'POST_MEDIA_FAILURE',
  POST_RESOLVED = 'POST_RESOLVED',
  PROFILE_MEDIA_SUCCESS = 'PROFILE_MEDIA_SUCCESS',
  PROFILE_MEDIA_FAILURE = 'PROFILE_MEDIA_FAILURE',
  GARAGE_MEDIA_SUCCESS = 'GARAGE_MEDIA_SUCCESS',
  GARAGE_MEDIA_FAILURE = 'GARAGE_MEDIA_FAILURE',
  CONTACT_INGESTION_SUCCESS = 'CONTACT_INGESTION_SUCCESS',
  CONTACT_INGESTION_FAILURE = 'CONTACT_INGESTION_FAILURE',
  EVENT_MEDIA_SUCCESS = 'EVENT_MEDIA_SUCCESS',
  EVENT_MEDIA_FAILURE = 'EVENT_MEDIA_FAILURE',
}
