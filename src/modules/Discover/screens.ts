/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { DiscoverV2 } from './DiscoverV2';
