/** The tabs, as the analytics know them too. */
export enum DiscoverTabs {
  ACCOUNTS = 'accounts',
  LOCATIONS = 'locations',
  HASHTAGS = 'hashtags',
}
