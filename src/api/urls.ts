import { configService } from '@/core/config/configService';

const { BRUMO_API_URL_NEW, FIREBASE_API_URL } = configService.unsafeConfig();

/** The interface's two versions side by side: `Paths` are appended to one of them. */
export const v1ApiUrl = `${BRUMO_API_URL_NEW}/v1`;
export const v2ApiUrl = `${BRUMO_API_URL_NEW}/v2`;

/** Uploaded pictures, by their storage key, and avatars. */
export const firebaseApiUrl = FIREBASE_API_URL;

export default v1ApiUrl;

/**
 * Appends each part as one segment of the path. Ids come from links and from stored data, so they must not be able to
 * lead elsewhere: whatever stands in them is encoded, and what no encoding makes a name is refused.
 */
export function withIds(address: string, ...segments: readonly string[]): string {
  for (const segment of segments) {
    if (['', '.', '..'].includes(segment)) throw new Error(`"${segment}" is no id`);
  }
  return [address, ...segments.map(encodeURIComponent)].join('/');
}
