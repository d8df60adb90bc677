/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { PostCommentsScreen } from './comments/PostCommentsScreen';
export { Likes } from './likes/Likes';
