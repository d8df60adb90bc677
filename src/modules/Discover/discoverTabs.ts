/** The tabs. Their values are also used in the analytics. */
export enum DiscoverTabs {
  ACCOUNTS = 'accounts',
  LOCATIONS = 'locations',
  HASHTAGS = 'hashtags',
}
