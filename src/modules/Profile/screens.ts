/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { BlockedUsersList } from './blocked/BlockedUsersList';
export { FollowersScreen } from './follows/FollowersScreen';
export { FollowingsScreen } from './follows/FollowingsScreen';
export { PastActivities } from './page/PastActivities';
export { Profile } from './page/Profile';
export { RidesListScreen } from './page/RidesListScreen';
