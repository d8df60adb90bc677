export { HashtagScreen } from './HashtagScreen';
export { LocationFeedScreen } from './LocationFeedScreen';
export { PostScreen } from './PostScreen';
