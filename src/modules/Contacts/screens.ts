/** What navigation opens. */
export { ContactsScreen } from './find/ContactsScreen';
export { InviteScreen } from './invite/InviteScreen';
