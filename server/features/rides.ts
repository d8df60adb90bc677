/*
 * Collects rides that arrive in parts and turns each complete one into a post. Rides and their
 * windows are stored in separate tables, joined by a key of ride id and window id. Announcement
 * and upload both store their part first and then run the same check for completeness, which
 * creates the post or updates the one that exists. An edit goes to the stored ride and then to the
 * post, so that both hold the same data. Input from phones passes through the readers at the end,
 * which fill gaps with defaults.
 */
import { ActionTypes } from '../../src/model/commands';
import { ActivityPrivacyMode, DomainObjects, PostType, SyncStatus } from '../../src/model/entities';
import type {
  ActivityMeasurements,
  ActivityUserContent,
  LocationFix,
  Post,
  RidePostData,
  Timing,
} from '../../src/model/records';
import { asList, asNumber, asRecord, asText, type Complete, isId } from '../core/data';
import type { Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import type { Services } from '../core/services';
import { create, type StoredRide, windowKey } from '../core/tables';
import { readText } from './postContent';
import { checkAdmin, findOwnPost } from './posts';
import { changePost } from './publishPosts';
import { readLocation } from './readLocation';
import { readGallery } from './storedGalleries';
import { findRidePost, removeRide } from './storedRides';
import { postsFor } from './visiblePosts';

/**
 * Recorded rides. A phone first announces a ride with the list of its windows (parts of the route), then uploads them
 * one by one. Both can be repeated until everything has arrived.
 */
export const rides: Feature = {
  requests: {
    // The route of a ride, for everybody who may see its post. The times of the positions are private.
    'GET api/v2/activities/:id/coordinates': ({ rider, param, services }) => {
      const id = param('id');
      const { rides: all, rideWindows } = services.tables;
      const post = findRidePost(services, id);
      if (!post) throw rideNotFound();
      // Called for its refusal only: it throws if this rider may not see the post.
      postsFor(services, rider).findReadable(post.id);
      // Follows the order of the announcement, not that of arrival. A window without a stored part
      // adds nothing.
      const windows = (all.get(id)?.windows ?? []).flatMap(
        (window) => rideWindows.get(windowKey(id, window)) ?? [],
      );
      const route = windows.flatMap((window) => window.route);
      // Chosen once for the whole ride: as soon as one window has a route, the fixes of all
      // windows are ignored.
      const shown = route.length > 0 ? route : windows.flatMap(({ fixes }) => fixes);
      // Copied field by field, so that speed and timestamp stay behind.
      return shown.map(({ coords: { latitude, longitude } }) => ({ coords: { latitude, longitude } }));
    },
  },
  commands: {
    [ActionTypes.CREATE_ACTIVITY]: (data, { id: commandId, rider, services }) => {
      const { rides: all, rideWindows } = services.tables;
      const id = asText(data.id);
      if (!isId(id)) throw new Refusal(422, 'invalid_id');
      // An unknown id counts as the rider's own and is taken by this command. The owner may
      // announce again, which replaces the stored ride but not its uploaded windows.
      if ((all.get(id)?.owner ?? rider) !== rider) throw new Refusal(409, 'id_taken');
      const windows = asList(data.coordinates).map((window) => asText(asRecord(window).id));
      all.put(id, {
        owner: rider,
        windows,
        data: readRide(data, id, services.now()),
        location: readLocation(data.location),
      });
      // Has to follow the `put`, because it reads the ride from the table. A repeated announcement
      // of a complete ride updates its post here.
      publishWhenComplete(services, id, commandId);
      return {
        coordinates: windows.map((window) => ({
          id: window,
          syncStatus: rideWindows.has(windowKey(id, window)) ? SyncStatus.SYNCED : SyncStatus.PENDING,
        })),
      };
    },

    [ActionTypes.UPLOAD_COORDINATES_WINDOW]: (data, { id: commandId, rider, services }) => {
      const activityId = asText(data.activityId);
      const windowId = asText(data.id);
      // The ride must have been announced by the same rider, and with this window in its list.
      if (!findOwnRide(services, activityId, rider).windows.includes(windowId))
        throw new Refusal(404, 'window_not_found');
      // A repeated upload overwrites the same key, so no position is stored twice.
      services.tables.rideWindows.put(windowKey(activityId, windowId), {
        // The two names are swapped, and phones rely on it.
        fixes: readFixes(data.coordinates),
        route: readFixes(data.rawCoordinates),
      });
      publishWhenComplete(services, activityId, commandId);
      const post = findRidePost(services, activityId);
      // Undefined while windows are missing. The phone gets the post with the window that
      // completes the ride, and again if it repeats an upload later.
      return post && { post: postsFor(services, rider).show(post) };
    },

    [ActionTypes.UPDATE_ACTIVITY]: (data, { rider, services }) => {
      const id = asText(data.id);
      const ride = findOwnRide(services, id, rider);
      // Route and measurements can't be edited, even if a phone sends them.
      const changed = { ...ride.data, userContent: readUserContent(data.userContent) };
      // Owner, windows and location are carried over unchanged.
      services.tables.rides.put(id, { ...ride, data: changed });
      const post = findRidePost(services, id);
      // A ride that is still incomplete has no post. The change is not lost, since the post is
      // later made from the data just stored.
      if (!post) return;
      // The gallery is touched only if the phone sent one: spreading `false` adds no property, so
      // the post keeps its pictures.
      changePost(services, post.id, {
        data: changed,
        ...(data.mediaGallery !== undefined && {
          mediaGallery: readGallery(data.mediaGallery, DomainObjects.Activity, id, post.mediaGallery),
        }),
      });
    },

    [ActionTypes.DELETE_ACTIVITY]: (data, command) => {
      const { services } = command;
      const post = findOwnPost(data, command);
      // Also narrows the type of the data, whose `activityId` is needed below to remove the ride
      // itself.
      if (post.data.type !== PostType.Activity) throw rideNotFound();
      changePost(services, post.id, { isDeleted: true });
      removeRide(services, post.data.activityId);
    },

    // Republishes a ride, which puts it at the top of all feeds. For administrators only.
    [ActionTypes.PUBLISH_POST_TO_FEED]: (data, { rider, services }) => {
      checkAdmin(services, rider);
      const { id } = postsFor(services, rider).findReadable(asText(data.id));
      changePost(services, id, { publishedAt: services.now() });
    },
  },
};

const rideNotFound = () => new Refusal(404, 'ride_not_found', ({ refusals }) => refusals.postGone);

function findOwnRide({ tables }: Services, id: string, rider: string): StoredRide {
  const ride = tables.rides.get(id);
  // An unknown ride has no owner, which equals no rider. Unknown rides and those of others
  // therefore get the same answer.
  if (ride?.owner !== rider) throw rideNotFound();
  return ride;
}

/** Publishes a ride when all of its windows have arrived, or updates its post. */
function publishWhenComplete(services: Services, activityId: string, commandId: string): void {
  const { tables, now } = services;
  const ride = tables.rides.get(activityId);
  // Stops for an unknown ride as well. An empty list of windows counts as complete, so a ride
  // announced without any is published at once.
  if (!ride?.windows.every((window) => tables.rideWindows.has(windowKey(activityId, window)))) return;
  const { owner, data, location } = ride;
  // The id of the command becomes the id of the post only if the ride has none yet. Later commands
  // find the existing post and keep its id, likes and comments.
  const id =
    findRidePost(services, activityId)?.id ??
    create<Post>(tables.posts, commandId, {
      id: commandId,
      _id: commandId,
      ownerId: owner,
      // A ride may be uploaded long after it ended.
      createdAt: Math.min(now(), data.endTime),
      data,
      location,
      likeCount: 0,
      commentCount: 0,
    }).id;
  // Runs for new and existing posts alike. An existing one receives what a repeated announcement
  // has changed, such as the title.
  changePost(services, id, { data });
}

/** Leaves out the phone's data about itself, which others could read in the post, and the place, which the post has. */
function readRide(
  sent: Data,
  activityId: string,
  now: number,
): Complete<Omit<RidePostData, 'metadata' | 'location'>> {
  // Without a start the ride begins now, and without an end it ends when it starts. With a start
  // of 1 and no end, both are 1, and so is the creation time of the post.
  const startTime = asNumber(sent.startTime) ?? now;
  return {
    type: PostType.Activity,
    activityId,
    userContent: readUserContent(sent.userContent),
    measurements: readMeasurements(sent.measurements),
    timings: asList(sent.timings).map((timing) => asRecord(timing) as unknown as Timing),
    startTime,
    endTime: asNumber(sent.endTime) ?? startTime,
    snapshot: asText(sent.snapshot),
    lowPowerModeEnabled: sent.lowPowerModeEnabled === true,
  };
}

/**
 * Works without any input: speeds are hidden only by a literal `true`, and every privacy mode
 * other than Private becomes Public.
 */
function readUserContent(sent: unknown): Complete<ActivityUserContent> {
  const { title, hideSpeeds, privacyMode } = asRecord(sent);
  const { Private, Public } = ActivityPrivacyMode;
  return {
    title: asLimitedText(title, 'line'),
    ...readText(sent),
    hideSpeeds: hideSpeeds === true,
    privacyMode: privacyMode === Private ? Private : Public,
  };
}

function readMeasurements(sent: unknown): Complete<ActivityMeasurements> {
  const measured = asRecord(sent);
  // A missing measurement becomes 0, so that the post has all of them.
  const read = (name: keyof ActivityMeasurements) => asNumber(measured[name]) ?? 0;
  return {
    avgSpeed: read('avgSpeed'),
    maxSpeed: read('maxSpeed'),
    distance: read('distance'),
    elevationGain: read('elevationGain'),
    maxElevation: read('maxElevation'),
    ridingDuration: read('ridingDuration'),
    totalDuration: read('totalDuration'),
  };
}

/** Leaves out invalid positions, which would break the map for everybody. */
const readFixes = (sent: unknown): LocationFix[] =>
  asList(sent).filter((fix): fix is LocationFix => {
    const { latitude, longitude } = asRecord(asRecord(fix).coords);
    // Compared with undefined and not by truthiness, because 0 is a valid latitude and longitude.
    return asNumber(latitude) !== undefined && asNumber(longitude) !== undefined;
  });
