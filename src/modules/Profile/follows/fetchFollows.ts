/*
 * Fetches follows page by page. One function builds both exported fetchers, which differ in the
 * last part of the URL. A caller passes the `nextCursor` of one page as `after` to get the next.
 */
import { http } from '@/api/http';
import { v2ApiUrl, withIds } from '@/api/urls';
import type { RiderSummary } from '@/shared/profile/RiderSummary';

export interface FollowsPage {
  readonly data: readonly RiderSummary[];
  /** Absent on the last page. */
  readonly nextCursor?: string | null;
}

interface FollowsResponse extends Pick<FollowsPage, 'data'> {
  readonly cursors?: { readonly after?: string | null } | null;
}

const fetchFollows =
  (list: 'following' | 'followers') =>
  async (profileId: string, after?: string | null): Promise<FollowsPage> => {
    const url = `${withIds(`${v2ApiUrl}/users`, profileId)}/${list}`;
    // A null or empty cursor becomes `undefined`, which stands for the first page.
    const response = await http.get<FollowsResponse>(url, { params: { after: after || undefined } });
    const { data, cursors } = response.data;
    // Missing or null `cursors` give no `nextCursor`, which ends the list.
    return { data, nextCursor: cursors?.after };
  };

/** Fetches the riders whom a rider follows. */
export const fetchFollowingList = fetchFollows('following');
/** Fetches a rider's followers. */
export const fetchFollowersList = fetchFollows('followers');
