/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { ContactsScreen } from './find/ContactsScreen';
export { InviteScreen } from './invite/InviteScreen';
