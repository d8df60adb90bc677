import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { Paths } from '@/model/paths';
import type { Block, RiderNetwork, RiderProfile, RidingStyle, SettingsState } from '@/model/records';
import { type ActionResult, createAction } from './actions';
import { type HttpResponse, http } from './http';
import { sendEachInOrder } from './sendInOrder';
import { startupCache } from './startupCache';
import { v1ApiUrl, v2ApiUrl, withIds } from './urls';

export function fetchMyProfile(): Promise<HttpResponse<RiderProfile>> {
  return startupCache.hit({ url: v2ApiUrl + Paths.PROFILE });
}

/** Fails with status 410 when the rider has deleted their profile. */
export async function fetchProfile(profileId: string): Promise<HttpResponse<RiderProfile>> {
  return http.get(withIds(v2ApiUrl + Paths.PROFILE, profileId));
}

export function fetchSettings(): Promise<HttpResponse<SettingsState>> {
  return startupCache.hit({ url: v1ApiUrl + Paths.SETTINGS });
}

export interface WelcomeQuery {
  /** In days. */
  readonly createdWithin: number;
  /** In kilometres. */
  readonly radius: number;
  readonly limit: number;
}

/** The riders who are new and live near by. */
export function fetchWelcomeRequests(
  params: WelcomeQuery,
): Promise<HttpResponse<{ readonly data?: readonly RiderProfile[] }>> {
  return http.get(`${v2ApiUrl}${Paths.PROFILE}/welcomerequests`, { params });
}

export function fetchRidingStyles(): Promise<HttpResponse<readonly RidingStyle[]>> {
  return startupCache.hit({ url: v1ApiUrl + Paths.RIDING_STYLE });
}

export interface NetworkResponse {
  readonly docs: RiderNetwork['mostInteracted'];
}

export function requestNetwork(): Promise<HttpResponse<NetworkResponse>> {
  return http.get(`${v1ApiUrl}${Paths.PROFILE}/network`);
}

export function fetchBlocks(): Promise<HttpResponse<readonly Block[]>> {
  return startupCache.hit({ url: `${v1ApiUrl}${Paths.PROFILE}/blocks` });
}

/** A whole profile beside the one from before, or only what changed. */
type ProfileChanges =
  | Partial<RiderProfile>
  /** The first-run setup sends the styles' ids, and not their records. */
  | { readonly ridingStyles: readonly string[] }
  | { readonly profileObj: Partial<RiderProfile>; readonly existingProfile: RiderProfile };

/** Two pages may change the same field. The changes arrive in order, so that the newest one stays. */
export const saveProfile = (changes: ProfileChanges): Promise<ActionResult> =>
  sendEachInOrder('profile', () => createAction(ActionTypes.PROFILE_VIEW_UPDATE, changes));

export function requestFollow(riderId: string): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.RIDER).follow().sendWithParameters({ riderId, userId: getCurrentUserId() });
  return createAction(ActionTypes.SAVE_SUBSCRIBER, { subscribee: riderId });
}

export function requestUnfollow(riderId: string): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.RIDER).unfollow().sendWithParameters({ riderId, userId: getCurrentUserId() });
  return createAction(ActionTypes.DELETE_SUBSCRIBER, { subscribee: riderId });
}

/** Reports where a new rider went after the first-run setup. Never rejects, so that the rider can always go on. */
export async function emitOnboardingComplete(params: { readonly firstAction: string }): Promise<void> {
  try {
    await createAction(ActionTypes.ONBOARDING_COMPLETE, params);
  } catch (error) {
    logger.tag(ActionTypes.ONBOARDING_COMPLETE).error(error);
  }
}

/** Reports that a new rider has chosen a name. Never rejects, for the same reason. */
export async function emitUsernameReady(): Promise<void> {
  Analytics.logEvent(Prefixes.PROFILE).username_ready().send();
  try {
    await createAction(ActionTypes.PROFILE_SET_USERNAME_READY, {});
  } catch (error) {
    logger.tag('emit_username_ready').error(error);
  }
}
