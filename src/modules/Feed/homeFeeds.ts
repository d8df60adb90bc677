import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { NamedFeeds, PostType } from '@/model/entities';
import type { Post } from '@/model/records';

export type HomeFeed = NamedFeeds.COMBINED | NamedFeeds.GLOBAL | NamedFeeds.LOCAL | NamedFeeds.FOLLOWING;

export interface FeedSelectorEntry {
  readonly feed: HomeFeed;
  /** The text of its entry in the selector. */
  readonly action: () => string;
  readonly title: () => string;
  readonly description?: () => string;
  readonly icon: IconNames;
}

/** The home feeds, in the order of the selector. */
export const homeFeeds: readonly FeedSelectorEntry[] = [
  {
    feed: NamedFeeds.COMBINED,
    action: () => I18n.t('client.newsFeedTab.feedSelector.recommended.action'),
    title: () => I18n.t('client.newsFeedTab.feedSelector.recommended.title'),
    description: () => I18n.t('client.newsFeedTab.feedSelector.recommended.description'),
    icon: IconNames.Home,
  },
  {
    feed: NamedFeeds.GLOBAL,
    action: () => I18n.t('client.newsFeedTab.feedSelector.latest.action'),
    title: () => I18n.t('client.newsFeedTab.feedSelector.latest.title'),
    icon: IconNames.Menu,
  },
  {
    feed: NamedFeeds.LOCAL,
    action: () => I18n.t('client.newsFeedTab.feedSelector.local.action'),
    title: () => I18n.t('client.newsFeedTab.feedSelector.local.title'),
    description: () => I18n.t('client.newsFeedTab.feedSelector.local.description'),
    icon: IconNames['Map-pin'],
  },
  {
    feed: NamedFeeds.FOLLOWING,
    action: () => I18n.t('client.newsFeedTab.feedSelector.following.action'),
    title: () => I18n.t('client.newsFeedTab.feedSelector.following.title'),
    icon: IconNames.Club,
  },
];

export const optimisticFeeds: readonly string[] = homeFeeds.map(({ feed }) => feed);
export const optimisticTypes: readonly string[] = [PostType.Post, PostType.Ride, PostType.Event];

/** Decides which posts a home feed shows as soon as they are saved. Club posts are not among them. */
export const filterOptimistic =
  (feed: string) =>
  ({ data }: Pick<Post, 'data'>): boolean =>
    optimisticFeeds.includes(feed) && optimisticTypes.includes(data.type);
