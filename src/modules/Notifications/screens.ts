/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { NotificationsScreen } from './list/NotificationsScreen';
