/** What navigation opens. */
export { DiscoverV2 } from './DiscoverV2';
