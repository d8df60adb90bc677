/*
 * Reads consumables through the start-up cache rather than directly through `http`, and records
 * that one was viewed with a command, which does not touch that cache here.
 */
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import type { ConsumableType } from '@/model/guidance';
import { Paths } from '@/model/paths';
import type { Consumable } from '@/model/records';
import { type ActionResult, createAction } from './actions';
import type { HttpResponse } from './http';
import { startupCache } from './startupCache';
import { v1ApiUrl } from './urls';

/** The hints that the rider has not seen yet. */
export function fetchConsumables(params: {
  readonly consumableTypes: readonly ConsumableType[];
}): Promise<HttpResponse<{ readonly data: readonly Consumable[] }>> {
  return startupCache.hit({ url: v1ApiUrl + Paths.CONSUMABLES, params });
}

export function viewConsumable(key: string): Promise<ActionResult> {
  // Logged before the command is sent, so the view counts in the analytics even if the command
  // fails.
  Analytics.logEvent(Prefixes.CONSUMABLE).view().sendWithParameters({ key });
  return createAction(ActionTypes.VIEW_CONSUMABLE, { key, profileId: getCurrentUserId() });
}
