/** What a rider did with a post that was on the screen. */
export enum EngagementTypes {
  IMPRESSION = 'IMPRESSION',
  GALLERY_SWIPE = 'GALLERY_SWIPE',
  VIDEO_WATCH = 'VIDEO_WATCH',
  VIDEO_FULLSCREEN = 'VIDEO_FULLSCREEN',
  POST_LIGHTBOX = 'POST_LIGHTBOX',
  POST_LIKE = 'POST_LIKE',
  POST_SHARE = 'POST_SHARE',
  POST_NAV_COMMENTS = 'POST_NAV_COMMENTS',
  POST_NAV_LIKES = 'POST_NAV_LIKES',
  POST_COMMENT = 'POST_COMMENT',
}

/** The first part of a feed key, which names the feed that carried a post. */
export enum FeedBase {
  GLOBAL = 'global',
  FOLLOWING = 'following',
  LOCAL = 'local',
  TRENDING = 'trending',
  HASHTAG = 'hashtag',
  CLUB = 'club',
  KEYWORD = 'keyword',
  AFFINITY = 'affinity',
  RIDINGSTYLE = 'ridingstyle',
  MENTION = 'mention',
  COMBINED = 'combined',
  PLACE = 'place',
  USER = 'user',
  FAVORITE = 'favorite',
}

/** Separates the base of a feed key from the rest. */
export const FLAT_KEY_DELIMITER = ':';

/** Builds the feed keys of one base: `feedKeyMap(FeedBase.HASHTAG)('alps')` is "hashtag:alps". */
export const feedKeyMap =
  (base: FeedBase) =>
  (suffix = '') =>
    `${base}${FLAT_KEY_DELIMITER}${suffix}`;
