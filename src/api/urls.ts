import { configService } from '@/core/config/configService';

const { BRUMO_API_URL_NEW, FIREBASE_API_URL } = configService.buildConfig;

/** The base URLs of the API's two versions, to which `Paths` are appended. */
export const v1ApiUrl = `${BRUMO_API_URL_NEW}/v1`;
export const v2ApiUrl = `${BRUMO_API_URL_NEW}/v2`;

/** Uploaded pictures, by their storage key, and avatars. */
export const firebaseApiUrl = FIREBASE_API_URL;

export default v1ApiUrl;

/**
 * Appends each id as one path segment. Ids come from links and from stored data, so they must not lead to another
 * path: they are encoded, and "", "." and ".." are refused.
 */
export function withIds(url: string, ...segments: readonly string[]): string {
  for (const segment of segments) {
    if (['', '.', '..'].includes(segment)) throw new Error(`"${segment}" is no id`);
  }
  return [url, ...segments.map(encodeURIComponent)].join('/');
}
