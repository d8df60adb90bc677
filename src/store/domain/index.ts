import { actionCreators as entities } from './entityStore';
import { actionCreators as notification } from './notifications';
import { actionCreators as post } from './posts';
import { actionCreators as profile } from './profiles';

/** Events bring their own creators: `./events`. */
export const domainActionCreators = { ...entities, post, profile, notification };

export { domain } from './entityStore';
export { actionCreators as feedActionCreators, feed } from './feed';
export { actionCreators as optimisticActionCreators, optimistic } from './optimisticPosts';
