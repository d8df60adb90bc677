/*
 * Shows posts from around the home location in the rider's profile, or a prompt to set one. The
 * location comes from the store, so the prompt gives way to the list as soon as the profile has a
 * valid place.
 */
import { I18n } from '@/localization';
import { NamedFeeds } from '@/model/entities';
import { fetchLocalized } from '@/modules/Posts/fetchers';
import { isValidCoordinates } from '@/shared/location/coordinates';
import { useAppSelector } from '@/store/hooks';
import { filterOptimistic } from './homeFeeds';
import { PostList, type PostListProps } from './PostList';
import { SetLocationPrompt } from './SetLocationPrompt';

/**
 * Callers can't pass these two, because both depend on this being the local feed.
 */
type LocalFeedProps = Omit<PostListProps, 'fetchPosts' | 'filterOptimistic'>;

/** The home feed of posts from around the rider's home. It asks for that place when the profile has none. */
export function LocalFeed(list: LocalFeedProps) {
  const home = useAppSelector(({ myProfile }) => myProfile.location?.remoteResource?.geometry?.location);
  // Coordinates are checked as well as presence, with the longitude first. The check also narrows
  // home for the fetcher below.
  if (!home || !isValidCoordinates(home.lng, home.lat)) {
    return <SetLocationPrompt warningText={I18n.t('client.newsFeedTab.promptForLocationMessage')} />;
  }
  return (
    <PostList
      {...list}
      fetchPosts={(request) => fetchLocalized(home, request)}
      filterOptimistic={filterOptimistic(NamedFeeds.LOCAL)}
    />
  );
}
