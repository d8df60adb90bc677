/** The screens with lists of events and of riders to invite. */
export { InviteUsersList } from './invite/InviteUsersList';
export { EventListScreen } from './lists/EventListScreen';
export { PastEvents } from './lists/PastEvents';
