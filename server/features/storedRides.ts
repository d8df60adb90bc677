import { PostType } from '../../src/model/entities';
import type { Post } from '../../src/model/records';
import type { Services } from '../core/services';
import { windowKey } from '../core/tables';

/** The post that shows the ride, if it is complete. */
export function findRidePost({ tables }: Services, activityId: string): Post | undefined {
  const owner = tables.rides.get(activityId)?.owner;
  return (owner === undefined ? [] : tables.posts.group(owner)).find(
    ({ data, isDeleted }) => data.type === PostType.Activity && data.activityId === activityId && !isDeleted,
  );
}

/** Deletes a ride's data, but not its post. */
export function removeRide({ tables }: Services, id: string): void {
  for (const window of tables.rides.get(id)?.windows ?? []) tables.rideWindows.delete(windowKey(id, window));
  tables.rides.delete(id);
}
