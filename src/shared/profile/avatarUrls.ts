import { firebaseApiUrl } from '@/api/urls';
import { getCurrentUserId } from '@/core/currentUserId';
import type { Profile } from '@/model/records';

type Pictured = Partial<Pick<Profile, '_id' | 'avatarUrl' | 'deviceUri'>>;

/** The address changes at midnight, so that cached pictures are refreshed once a day. */
export function getAvatarUrl(profileId: string | undefined): string {
  if (!profileId) return '';
  const today = new Date().setHours(0, 0, 0, 0);
  return `${firebaseApiUrl}/profiles/${encodeURIComponent(profileId)}/avatar?t=${today}`;
}

export function getUserAvatarUrl(profile: Pictured | undefined, fallback?: string): string {
  return profile?.avatarUrl || fallback || getAvatarUrl(profile?._id);
}

/** The signed-in rider's picture. A newly picked one is shown at once. */
export function getCurrentUserAvatar(profile: Pictured | undefined, fallback?: string): string {
  return profile?.deviceUri || getUserAvatarUrl(profile, fallback);
}

/** The picture of any rider. */
export function getUserAvatar(profile: Pictured | undefined, fallback?: string): string {
  const isMine = !!profile?._id && profile._id === getCurrentUserId();
  return isMine ? getCurrentUserAvatar(profile, fallback) : getUserAvatarUrl(profile, fallback);
}
