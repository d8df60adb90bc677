import type { Coordinates } from '@/model/records';

export interface Deployment {
  /** The address of the local services, if they replace the real ones. */
  readonly localServices: string | null;
  /** The configuration values that the build sets, as texts under their configuration keys. */
  readonly settings: Readonly<Record<string, string>>;
  /** The client configuration of the Firebase project. */
  readonly firebase: Readonly<Record<'apiKey' | 'projectId' | 'appId' | 'databaseURL', string>>;
  readonly hosts: {
    readonly google: string;
    readonly mapbox: string;
    /** The host of the script that embeds the survey service's forms. */
    readonly survey: string;
    /** `null` for the search service's own hosts. */
    readonly search: string | null;
  };
  /** The main town of the demo map's island. Set only with the local services. */
  readonly mainTown?: Coordinates;
}

/** The local services replace each outside service under a path named after its host. */
export function localDeployment(origin: string): Deployment {
  return {
    localServices: origin,
    settings: {
      BRUMO_API_URL_NEW: `${origin}/api`,
      DYNAMIC_LINK_BASE: `${origin}/api/v1/share`,
      FIREBASE_API_URL: `${origin}/api/v1/images`,
      GM_REVERSE_GEOCODE_ENDPOINT: `${origin}/maps.googleapis.com/maps/api/geocode/json?latlng=`,
      GM_WEB_API_KEY: 'local',
      INSTANT_SEARCH_APP_ID: 'local',
      INSTANT_SEARCH_API_KEY: 'local',
      MAPBOX_TOKEN: 'local',
      MAP_LIGHT_THEME_URL: `${origin}/api.mapbox.com/styles/v1/brumo/light`,
      MAP_DARK_THEME_URL: `${origin}/api.mapbox.com/styles/v1/brumo/dark`,
      MAP_LIGHT_THEME_STYLE_ID: 'brumo/light',
      MAP_DARK_THEME_STYLE_ID: 'brumo/dark',
      TYPEFORM_URL_FEEDBACK: `${origin}/embed.typeform.com/forms/feedback`,
      TYPEFORM_URL_ACCT_DELETE: `${origin}/embed.typeform.com/forms/account-deletion`,
      INVITE_PICTURE_URL: `${origin}/api/v1/images/drawn/road/invitation.wide.svg`,
      IS_LOCAL: 'true',
      // Feature flags that each deployment sets for itself.
      GALLERY_LIGHTBOX_ENABLED: 'true',
      RIDE_TRACKING_MEDIA_GALLERY_ENABLED: 'true',
      SHARE_EVENT_TO_FEED_ENABLED: 'true',
      CONNECT_DEVICE_CONTACTS_ENABLED: 'true',
      SUPPORT_EMAIL: 'support@brumo.example',
      TERMS_URL: `${origin}/brumo.example/terms`,
      GUIDELINES_URL: `${origin}/brumo.example/welcome/community-guidelines`,
      FAQ_URL: `${origin}/brumo.example/faq?source=android`,
      KNOWN_ISSUES_URL: `${origin}/help.brumo.example/support/solutions/known-issues?source=android`,
      FACEBOOK_PAGE_URL: 'https://facebook.brumo.example',
      INSTAGRAM_PAGE_URL: 'https://instagram.brumo.example',
    },
    firebase: {
      apiKey: 'local',
      projectId: 'brumo-local',
      appId: '1:1:web:1',
      databaseURL: 'https://brumo-local-default-rtdb.firebaseio.com',
    },
    hosts: {
      google: `${origin}/maps.googleapis.com`,
      mapbox: `${origin}/api.mapbox.com`,
      survey: `${origin}/embed.typeform.com`,
      search: origin,
    },
    mainTown: { latitude: 43.1905, longitude: 14.5655 },
  };
}
