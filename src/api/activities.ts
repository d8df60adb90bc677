import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { findHashtags } from '@/model/hashtags';
import { Paths } from '@/model/paths';
import type {
  Activity,
  CoordinateWindow,
  LocationFix,
  MediaGallery,
  PaginatedResponse,
  Post,
  RoutePoint,
} from '@/model/records';
import { type ActionResult, createAction, pushApiAction } from './actions';
import { http } from './http';
import { fetchPage, type PageParameters } from './posts';
import { v2ApiUrl, withIds } from './urls';

// Recorded rides. An activity's id is not that of the post which shows it.

/**
 * Sends a command, with retries that its caller adds to those of `createAction`. Analytics count the command once,
 * whatever the retries.
 */
type Send = <Result>(command: () => Promise<Result>) => Promise<Result>;
const sendOnce: Send = (command) => command();

/** Creates a ride and names the windows in which its positions will be uploaded. May be retried. */
export function createActivity(
  activity: Activity,
  send: Send,
  commandId: string,
): Promise<ActionResult<{ readonly coordinates?: readonly Pick<CoordinateWindow, 'id' | 'syncStatus'>[] }>> {
  Analytics.logEvent(Prefixes.ACTIVITY).save().sendWithParameters(formatActivityAnalytics(activity));
  return send(() =>
    pushApiAction({ type: ActionTypes.CREATE_ACTIVITY, data: { ...activity } }, undefined, commandId),
  );
}

export type ActivityChanges = Partial<Activity> &
  Pick<Activity, 'id' | 'userContent'> & { readonly mediaGallery?: MediaGallery };

export function updateActivity(changes: ActivityChanges, send = sendOnce): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.ACTIVITY).update().sendWithParameters(formatActivityAnalytics(changes));
  return send(() => createAction(ActionTypes.UPDATE_ACTIVITY, { ...changes }));
}

/** A window with its positions. */
interface FilledWindow {
  readonly activityId: string;
  readonly id: string;
  /** What the device has recorded. */
  readonly coordinates: readonly LocationFix[];
  /** The same route, matched to the map's roads. */
  readonly rawCoordinates: readonly LocationFix[];
}

/** The result contains the ride's post once the server has all windows. */
export function uploadCoordinates(
  window: FilledWindow,
  send: Send,
  commandId: string,
): Promise<ActionResult<{ readonly post?: Post }>> {
  const { activityId, coordinates, rawCoordinates } = window;
  Analytics.logEvent(Prefixes.ACTIVITY).upload_coordinates().sendWithParameters({
    postId: activityId,
    numRawCoordinates: rawCoordinates.length,
    numCoordinates: coordinates.length,
  });
  return send(() =>
    pushApiAction({ type: ActionTypes.UPLOAD_COORDINATES_WINDOW, data: { ...window } }, undefined, commandId),
  );
}

/** `id` is the post's. */
export function deleteActivity(
  ids: { readonly id: string; readonly activityId?: string },
  send = sendOnce,
): Promise<ActionResult> {
  const { id: postId, activityId } = ids;
  Analytics.logEvent(Prefixes.ACTIVITY).delete().sendWithParameters({ postId, activityId });
  return send(() => createAction(ActionTypes.DELETE_ACTIVITY, { ...ids }));
}

/** For administrators. */
export const publishToFeed = (postId: string): Promise<ActionResult> =>
  createAction(ActionTypes.PUBLISH_POST_TO_FEED, { id: postId });

/** A rider's rides, the newest first. */
export async function fetchUserActivities(
  profileId: string,
  page?: PageParameters,
): Promise<PaginatedResponse<Post>> {
  return fetchPage(withIds(v2ApiUrl + Paths.USERS, profileId) + Paths.ACTIVITIES, page);
}

/** Where a ride went. */
export async function fetchCoordinates(activityId: string): Promise<readonly RoutePoint[]> {
  return (
    await http.get<readonly RoutePoint[]>(`${withIds(v2ApiUrl + Paths.ACTIVITIES, activityId)}/coordinates`)
  ).data;
}

function formatActivityAnalytics({ id, userContent, measurements, ...ride }: ActivityChanges) {
  const { text, mentions, hideSpeeds, privacyMode } = userContent;
  const numberHashtags = findHashtags(text).length;
  return {
    postId: id,
    hasMentions: Boolean(mentions?.length),
    hasHashtags: numberHashtags > 0,
    numberHashtags,
    text,
    hideSpeeds,
    privacyMode,
    ...measurements,
    lowPowerModeEnabled: ride.lowPowerModeEnabled,
    startTime: ride.startTime,
    endTime: ride.endTime,
  };
}
