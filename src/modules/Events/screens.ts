/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { EventsScreen } from './EventsScreen';
