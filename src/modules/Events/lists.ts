/** Further lists that navigation opens. */
export { InviteUsersList } from './invite/InviteUsersList';
export { EventListScreen } from './lists/EventListScreen';
export { PastEvents } from './lists/PastEvents';
