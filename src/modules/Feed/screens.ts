/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { HashtagScreen } from './HashtagScreen';
export { LocationFeedScreen } from './LocationFeedScreen';
export { PostScreen } from './PostScreen';
