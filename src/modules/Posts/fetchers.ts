import * as api from '@/api/posts';
import { v2ApiUrl, withIds } from '@/api/urls';
import { configService } from '@/core/config/configService';
import { Paths } from '@/model/paths';
import type { PaginatedResponse, Post } from '@/model/records';
import { clamp } from '@/platform/clamp';
import type { PageRequest } from '@/shared/lists/dataSource';
import { handlePaginatedResponse, type KeyedPage } from '@/store/domain/lists';

/** `undefined` for a response that is no page: the list ends there. */
export type PostsPage = KeyedPage<Post> | undefined;

/**
 * Fetches a page for a list of posts. All functions here return such pages; those of the same names in `@/api/posts`
 * return the server's responses.
 */
export async function fetchPosts(url: string, params?: PageRequest): Promise<PostsPage> {
  const { data } = await api.fetchData<PaginatedResponse<Post>>(url, { ...params });
  return handlePaginatedResponse(data);
}

const feedsUrl = `${v2ApiUrl}/feed`;

/** `name` is "combined", "global", or the rider's own id for the riders whom they follow. */
export const fetchFeed = async (name: string, params?: PageRequest) =>
  fetchPosts(withIds(feedsUrl, name), params);

export const fetchClubPosts = async (clubId: string, params?: PageRequest) =>
  fetchPosts(withIds(`${v2ApiUrl}/clubs`, clubId) + Paths.POSTS, params);

export const fetchUserPosts = async (userId: string, params?: PageRequest) =>
  fetchPosts(withIds(v2ApiUrl + Paths.USERS, userId) + Paths.POSTS, params);

export const fetchUserRides = async (userId: string, params?: PageRequest) =>
  fetchPosts(withIds(v2ApiUrl + Paths.USERS, userId) + Paths.RIDES, params);

export const fetchHashtagPosts = async (hashtag: string, params?: PageRequest) =>
  fetchPosts(withIds(`${feedsUrl}/hashtags`, hashtag), params);

export const fetchLocationPosts = async (placeId: string, params?: PageRequest) =>
  fetchPosts(withIds(`${feedsUrl}/locations`, placeId), params);

interface LatLng {
  readonly lat: number;
  readonly lng: number;
}

const MAX_RADIUS_KMS = 1_250;

/** Posts from around a place. The server's own local feed uses the place in the rider's profile instead. */
export async function fetchLocalized({ lat, lng }: LatLng, params?: PageRequest): Promise<PostsPage> {
  const { LOCAL_FEED_VERSION, LOCAL_FEED_RADIUS_KMS } = configService.unsafeConfig();
  if (LOCAL_FEED_VERSION === 2) return fetchPosts(`${feedsUrl}/local`, params);
  const radius = clamp(LOCAL_FEED_RADIUS_KMS, 1, MAX_RADIUS_KMS);
  const query = new URLSearchParams({ lat: `${lat}`, lng: `${lng}`, radius: `${radius}` });
  return fetchPosts(`${feedsUrl}/localized?${query}`, params);
}

export const fetchPinnedPosts = async (): Promise<PostsPage> =>
  handlePaginatedResponse((await api.fetchPinnedPosts()).data);

export const fetchPinnedClubPosts = async (clubId: string): Promise<PostsPage> =>
  handlePaginatedResponse((await api.fetchPinnedClubPosts(clubId)).data);

/** Fetches those of the posts that have changed on the server. */
export const fetchUpdates = async (posts: readonly Pick<Post, 'id' | 'updatedAt'>[]): Promise<PostsPage> =>
  handlePaginatedResponse((await api.fetchPostUpdates(posts)).data);
