import { Paths } from '@/model/paths';

/**
 * The path of a URL, for logs and reports. Only the words that our own addresses are made of remain, as in
 * "/api/v2/posts/:id": everything else may be what a rider typed or opened, who they are, or where they were.
 */
export const redactedPath = (url: string): string =>
  url
    .replace(/^[a-z][\w+.-]*:\/\/[^/?#]*/i, '')
    .replace(/[?#].*/s, '')
    .replace(/[^/]+/g, (segment) => (OWN_WORDS.has(segment) ? segment : ':id'));

/** Redacts each URL and each path in a text. */
export const redactUrls = (text: string): string => text.replace(URLS, redactedPath);

const URLS = /([a-z][\w+.-]*:\/)?\/[^\s"<>]+/gi;

/** If a word of an address is missing here, reports only say less. */
const OWN_WORDS: ReadonlySet<string> = new Set(
  [
    ...Object.values(Paths),
    'api/v1/v2/checkInAppVersion/hasViewedTutorial/marketingOption/requestPasswordReset/termsOfServiceAgreement',
    'blocks/clubs/combined/contacts/coordinates/count/device/feed/followers/following/garages/global/hashtags/likes',
    'locations/network/pinned/reasons/reservations/share/updates/uploads/videos/welcomerequests/within',
    // Google's and Mapbox's.
    'autocomplete/details/geocode/json/maps/place/cycling/mapbox/matching/static/styles/v5',
  ].flatMap((path) => path.split('/')),
);
