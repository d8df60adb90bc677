import { ActionTypes } from '@/model/commands';
import type { DomainObjects } from '@/model/entities';
import { Paths } from '@/model/paths';
import { type ActionResult, createAction } from './actions';
import { http } from './http';
import { v2ApiUrl } from './urls';

/** Requests a short link to a long one. The fields but the first are absent for links to a profile or a route. */
export function generateShortShareUrl(
  linkPath: string,
  domainType?: DomainObjects,
  longUrl?: string,
  resourceInfo?: Readonly<Record<string, string>>,
): Promise<ActionResult<{ readonly shortUrl: string }>> {
  return createAction(ActionTypes.GENERATE_SHORT_URL, { linkPath, domainType, longUrl, resourceInfo });
}

/** The campaign or link that brought a rider to the application. */
interface AttributionUpload {
  readonly name: string;
  readonly profileId: string;
  readonly firstLaunchAfterInstall: boolean;
  readonly last_attributed_touch_data: Readonly<Record<string, unknown>>;
}

export async function attributionEvent(data: AttributionUpload): Promise<unknown> {
  const response = await http.post(`${v2ApiUrl}${Paths.ATTRIBUTIONS}/events`, data);
  return response.data;
}
