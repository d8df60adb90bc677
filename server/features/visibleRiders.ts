import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';

/** Whether `viewer` may see `other`: not if the account is deleted, or if one has blocked the other. */
export const canSee = ({ tables }: Services, viewer: string, other: string): boolean =>
  tables.profiles.has(other) &&
  !tables.blocks.has(relationId(viewer, other)) &&
  !tables.blocks.has(relationId(other, viewer));

/** Refuses requests about a rider whom `viewer` may not see. */
export function checkCanSee(services: Services, viewer: string, other: string): void {
  if (!canSee(services, viewer, other)) throw new Refusal(404, 'profile_not_found');
}
