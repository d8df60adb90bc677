/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { InviteUsersList } from './invite/InviteUsersList';
export { EventListScreen } from './lists/EventListScreen';
export { PastEvents } from './lists/PastEvents';
