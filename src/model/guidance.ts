/** The kinds of hints that the server sends. */
export enum ConsumableType {
  TOOLTIP = 'tooltip',
  POPUPCARD = 'popupCard',
  POPUPFORM = 'popupForm',
}

/** A screen and what on it the tooltip explains. */
export enum TooltipKeys {
  COMPOSE_SCREEN_MENTIONS = 'compose-screen/mentions',
  FEED_SCREEN_COMPOSE = 'feed-screen/compose',
  FEED_SCREEN_COMPOSE_RIDE_TRACKING = 'feed-screen/compose-ride-tracking',
  CLUB_SCREEN_MUTE_NOTIFICATIONS = 'club-screen/mute-notifications',
  NOTIFICATIONS_SCREEN_DELETE_NOTIFICATION = 'notifications-screen/delete-notification',
  COMPOSE_SCREEN_LOCATIONS = 'compose-screen/locations',
  COMPOSE_SCREEN_HASHTAGS = 'compose-screen/hashtags',
  DISCOVERY = 'tab-nav/discovery',
  DISCOVER_SCREEN_SEARCH_FILTER = 'discover-screen/search-filter',
  CLUBS_SCREEN_COMPOSE = 'clubs-screen/compose',
  FILTER_FEED = 'feed-screen/filter-feed',
}

/** The card that a screen shows on the first visit. */
export enum PopupCardKeys {
  FEED_SCREEN_ONBOARDING = 'feed-screen/onboarding',
  PROFILE_SCREEN_ONBOARDING = 'profile-screen/onboarding',
  CLUBS_SCREEN_ONBOARDING = 'clubs-screen/onboarding',
  SEARCH_SCREEN_ONBOARDING = 'search-screen/onboarding',
  DISCOVERY_SCREEN_ONBOARDING = 'explore-screen/onboarding',
}

export enum PopupFormKeys {
  FEEDBACK = 'feed-screen/feedback-form',
  FEEDBACK_V2 = 'feed-screen/feedback-form-v2',
  FEEDBACK_NEW_USERS = 'feed-screen/feedback-new-users',
}

/** The rows of a pop-up card. */
export enum PopupRowType {
  HERO = 'hero',
  TEXT = 'text',
  LIST = 'list',
  ACTION = 'action',
  SUBCARD = 'subcard',
}
