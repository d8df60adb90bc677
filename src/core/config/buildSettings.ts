import type { AppConfig } from './defaults';

/** The settings that differ from the defaults in every build. */
export const buildSettings: Readonly<Partial<Record<keyof AppConfig, string>>> = {
  APP_VERSION: '1.81.0',
  ENVIRONMENT: 'production',
  MAX_USERNAME_LENGTH: '40',
  THEMES_ENABLED: 'true',
  FEEDBACK_FORM_ENABLED: 'false',
  SHARING_ENABLED: 'true',
  SECONDS_BEFORE_FORCED_FEED_REFRESH: '1800',
  LOCAL_FEED_VERSION: '1',
  EVENT_RIVER_BEHAVIOR: 'never',
  EVENT_RIVER_SHOW_RECOMMENDED: 'false',
  EVENT_RIVER_RSVP_BUTTONS: 'true',
  NEW_USER_RIVER_ENABLED: 'false',
  HASHTAGS_ENABLED: 'true',
  POST_POLLS_LIMIT: '6',
  FULLSCREEN_VIDEO_ENABLED: 'false',
  VIDEO_PICKER_ENABLED: 'true',
  VIDEO_SUPPORTED_FORMATS: 'mp4,m4v,mpg,mv4,mov,m2ts',
  VIDEO_MAX_PREVIEW_SIZE: '2000000',
  EVENTS_FINAL_ENABLED: 'true',
  EVENT_SHARING_ENABLED: 'false',
  SEARCH_SUGGESTED_RIDERS_INDEX: 'profile-alive',
  SEARCH_LOCAL_RIDERS_INDEX: 'profile-alive',
};
