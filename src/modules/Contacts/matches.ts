import { http } from '@/api/http';
import { v2ApiUrl } from '@/api/urls';
import { Paths } from '@/model/paths';
import type { RiderSummary } from '@/shared/profile/RiderSummary';

type Matches = readonly RiderSummary[];

const fetchMatches = (source: 'device' | 'facebook') => async (): Promise<Matches> => {
  const url = `${v2ApiUrl}${Paths.USERS}/contacts/${source}`;
  const { data } = await http.get<{ readonly data?: Matches }>(url);
  return data.data ?? [];
};

/** The riders found in the rider's address book, and below those found among their Facebook friends. */
export const getDeviceMatches = fetchMatches('device');
export const getFacebookMatches = fetchMatches('facebook');
