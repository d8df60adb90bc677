export { PostCommentsScreen } from './comments/PostCommentsScreen';
export { Likes } from './likes/Likes';
