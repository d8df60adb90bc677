import { SignedInRoutes } from '@/model/routes';

/** The default of each configuration key, which the build and the remote configuration can override. */
export const defaults = {
  // The application and where it runs
  APP_VERSION: '',
  /** Shown on the signed-out screens unless it is empty or "production". */
  ENVIRONMENT: '',
  IS_LOCAL: false,
  SENTRY_KEY: '',
  REMOTE_CONFIG_EXPIRATION_S: 3_600,
  /** Shown at the foot of the account settings. */
  REMOTE_CONFIG_DEBUG: '',

  // The server
  BRUMO_API_URL_NEW: '',
  FIREBASE_API_URL: '',
  API_TIMEOUT_MS: 15_000,
  /** A general text where a failure brings none. */
  SET_FALLBACK_ERROR_MESSAGE: false,

  // Offering updates of the application; versions have three parts
  APP_UPDATE_DIALOG_ENABLED: false,
  APP_UPDATE_MINIMUM_IOS: '',
  APP_UPDATE_MINIMUM_ANDROID: '',
  APP_UPDATE_PREFERRED_MINIMUM_IOS: '',
  APP_UPDATE_PREFERRED_MINIMUM_ANDROID: '',

  // Accounts
  MIN_PASSWORD_LENGTH: 6,
  MIN_USERNAME_LENGTH: 4,
  MAX_USERNAME_LENGTH: 24,
  REGISTRATION_MARKETING_OPT_IN_VISIBLE: true,
  COLOR_MODE_INITIAL: 'dark',
  THEMES_ENABLED: false,
  /** How many events a new rider may create and attend; -1 sets no limit. */
  EVENT_LIMIT_CREATE: -1,
  EVENT_LIMIT_ATTEND: -1,
  LAUNCH_RAILS_VARIANT: 'none',
  LAUNCH_RAILS_REVISION: 'latest',

  // Profiles, blocking and reports
  VISIBLE_ACCOUNT_TYPES: 'Admin,Business,Community_Champion',
  RIDING_SKILLS_ENABLED: true,
  BLOCKING_ENABLED: true,
  REPORT_REASONS_USER: '',

  // Forms of the survey service; without an address there is no survey
  FEEDBACK_FORM_ENABLED: true,
  TYPEFORM_URL_FEEDBACK: '',
  TYPEFORM_URL_ACCT_DELETE: '',

  // Inviting and finding friends
  INVITE_PROMPT_ENABLED: false,
  CONNECT_DEVICE_CONTACTS_ENABLED: false,
  CONNECT_FACEBOOK_CONTACTS_ENABLED: false,

  // Links into the application, and sharing
  DYNAMIC_LINK_BASE: '',
  /** Routes that no link may open. */
  DYNAMIC_LINK_BLACKLIST: [
    SignedInRoutes.AddEditClub,
    SignedInRoutes.ClubAdminLanding,
    SignedInRoutes.EditBike,
    SignedInRoutes.UpdatePassword,
    SignedInRoutes.DeleleAccount,
    SignedInRoutes.AddEditBike,
    SignedInRoutes.AddEditMod,
    SignedInRoutes.AddEditGear,
    SignedInRoutes.EditBio,
  ].join(','),
  SHARING_ENABLED: false,
  SHARING_PREFER_POST_ICON: true,
  /** Riders whose posts may be shared when a post does not say who may share it. */
  SHARING_SHAREABLE_USER_IDS: '',
  SHARE_EVENT_TO_FEED_ENABLED: false,

  // Feeds
  SECONDS_BEFORE_FORCED_FEED_REFRESH: 3_600,
  POSTS_PER_PAGE: 50,
  /** 2 requests the local feed in the newer way. */
  LOCAL_FEED_VERSION: 2,
  LOCAL_FEED_RADIUS_KMS: 300,
  COMBINED_FEED_DELTA_MAX_DAYS: 45,
  FEED_KEYS_DEBUG_VISIBLE: false,

  // The river of events in a feed: "river" is a row that scrolls sideways
  EVENT_RIVER_BEHAVIOR: 'always' as 'never' | 'daily' | 'hourly' | 'always' | 'whenRecommended',
  EVENT_RIVER_FEED_POSITION: 10,
  /** 0 shows it once. */
  EVENT_RIVER_FEED_POSITION_REPEAT: 0,
  EVENT_RIVER_SEARCH_RADIUS: 80,
  EVENT_RIVER_SHOW_RECOMMENDED: true,
  EVENT_RIVER_SHOW_FRIENDS: false,
  EVENT_RIVER_RSVP_BUTTONS: false,

  // The river of new riders in a feed
  NEW_USER_RIVER_ENABLED: true,
  NEW_USER_RIVER_FEED_POSITION: 3,
  NEW_USER_RADIUS: 80,
  /** Days. */
  NEW_USER_CREATED_WITHIN: 14,
  NEW_USER_LIMIT: 6,

  // Posts and comments
  DISPLAY_FEED_TIMESTAMPS: true,
  COMMENT_PREVIEW_SIZE: 0,
  COMMENT_FOLLOW_BUTTON_VISIBLE: false,
  SAVE_FAVORITE_ENABLED: false,
  HASHTAGS_ENABLED: false,
  HYPERLINKS_ENABLED: true,
  /** Asks before a link opens. */
  HYPERLINKS_ALERT_ENABLED: false,
  POST_POLL_FREQUENCY_MS: 5_000,
  POST_POLLS_LIMIT: 20,

  // Composing posts
  POST_MAX_MEDIA_ITEMS: 10,
  /** Clubs that a post can be copied into. */
  DUPLICATE_POST_LIMIT: 2,
  GALLERY_MODE_TOGGLE_ENABLED: false,
  GALLERY_MODE_RADIO_TOGGLE_VISIBLE: false,
  GALLERY_LIGHTBOX_ENABLED: false,
  IMAGE_CROPPER_MAX_DIMENSION: 1_200,
  POST_IMAGE_CROPPER_WIDTH: 1_000,
  POST_IMAGE_CROPPER_HEIGHT: 1_000,

  // Playing videos
  DEFAULT_VIDEO_FORMAT: 'hls',
  /** Height as a multiple of the width. */
  PORTRAIT_VIDEO_HEIGHT_SCREEN_RATIO: 1.4,
  LANDSCAPE_VIDEO_HEIGHT_SCREEN_RATIO: 0.5625,
  VIDEO_NATIVE_CONTROLS_ENABLED: false,
  VIDEO_AUTOPLAY_AT_AREA_COVERAGE_PERCENT: 50,
  VIDEO_MINIMUM_VIEW_TIME_BEFORE_AUTOPLAY_MS: 250,
  /** Android phones up to this API level play no videos; 0 lets all play. */
  VIDEO_FEATURE_FILTER_ANDROID_VERSION: 26,
  /** Android's help page about playing videos. Without an address it is not offered. */
  VIDEO_HELP_URL_ANDROID: '',
  FULLSCREEN_VIDEO_ENABLED: true,
  FULLSCREEN_VIDEO_ENABLED_IOS: false,

  // Picking videos; sizes are in bytes
  VIDEO_PICKER_ENABLED: false,
  VIDEO_PICKER_CLEAN_BEFORE_OPEN: true,
  VIDEO_SUPPORTED_FORMATS: 'mp4,mpg,mv4,mov,m2ts',
  VIDEO_COMPRESSION_SETTING: 'HighestQuality',
  VIDEO_MAX_PREVIEW_SIZE: 20_000_000,
  VIDEO_MAX_SIZE: 800_000_000,
  VIDEO_MAX_DURATION_MS: 600_000,
  /** For administrators. */
  VIDEO_ABSOLUTE_MAX_DURATION_MS: 600_000,
  VIDEO_INCREASED_MAX_DURATION_MS: 600_000,
  /** The riders for whom the increased duration counts. */
  VIDEO_INCREASED_DURATION_USERS: '',

  // Clubs and events
  EVENTS_FINAL_ENABLED: false,

  // Search
  INSTANT_SEARCH_APP_ID: '',
  INSTANT_SEARCH_API_KEY: '',
  /** Stands before the name of every index. */
  INSTANT_SEARCH_PREFIX: '',
  SEARCH_RIDERS_INDEX: 'profile',
  /** While no query is typed. */
  SEARCH_SUGGESTED_RIDERS_INDEX: 'profile',
  SEARCH_LOCAL_RIDERS_INDEX: 'profile',
  SEARCH_HASHTAG_INDEX: 'hashtag',
  SEARCH_PLACES_GEO_INDEX: 'places-geo',
  CLUBS_SEARCH_HITS_PER_PAGE_GEO: 30,

  // Maps and places
  GM_WEB_API_KEY: '',
  GM_REVERSE_GEOCODE_ENDPOINT: '',
  MAPBOX_TOKEN: '',
  MAP_LIGHT_THEME_URL: '',
  MAP_DARK_THEME_URL: '',
  MAP_LIGHT_THEME_STYLE_ID: '',
  MAP_DARK_THEME_STYLE_ID: '',

  // Recorded rides
  RIDE_TRACKING_BETA_DISCLAIMER_ENABLED: true,
  RIDE_TRACKING_MEDIA_GALLERY_ENABLED: false,
  /** Positions in one upload. */
  DEFAULT_COORDINATE_BATCH_SIZE: 250,
  MAP_USE_RAW_COORDINATES: false,
  /** Of the address of a map picture. */
  STATIC_IMAGE_MAX_LENGTH: 7_800,

  // Counting which posts were seen
  MONITOR_ENABLED: true,
  /** Milliseconds. */
  MONITOR_FLUSH_INTERVAL: 30_000,
  MONITOR_BUFFER_LIMIT: 45,

  // Holidays
  HOLIDAY_TOGGLE_ENABLED: false,
  HALLOWEEN_MODE_ENABLED: false,

  // Without an effect: nothing reads these, but remote configurations may still contain them
  ANDROID_CODE_PUSH_KEY: '',
  IOS_CODEPUSH_KEY: '',
  STARTUP_CACHE_ENABLED: false,
  BRUMO_API_URL: '',
  APP_STORE_URL: '',
  PLAY_STORE_URL: '',
  DYNAMIC_LINK_URL_PREFIX: '',
  FEED_FIRST_TIME_LOAD_TAB: 1,
  FEED_TOP_ENABLED: true,
  POST_BUFFER_THRESHOLD: 5,
  GEOFEED_GEOHASH_DIGITS: 2,
  COMBINED_FEED_VISIBLE: false,
  PREFER_COMPOSE_BUTTON: true,
  VIDEO_PICKER_ENABLED_FOR_CLUB_IDS: '',
  VIDEO_PICKER_WAIT_ANIMATION_END: true,
  CLUBS_EDIT_CLUB_PRIVACY_SETTING: 0,
  CLUBS_LINK_ENABLED: 0,
  CLUBS_SEARCH_HITS_PER_PAGE_NONGEO: 15,
  GM_IOS_API_KEY: '',
  GM_ANDROID_API_KEY: '',
  GM_STATIC_MAP_API_URL: '',
  RIDE_TRACKING_ENABLED: false,
  BETA_RIDE_TRACKING_ENABLED: false,
  /** Has no effect: iPhones have a single way to follow a ride. */
  TRACKING_IOS_ALTERANTE_ON: true,
};

export type AppConfig = Readonly<typeof defaults> & {
  /** Only set by the build or the remote configuration. */
  readonly EVENT_SHARING_ENABLED?: boolean;
};
