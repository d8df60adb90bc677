/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { EventActivity } from './activity/EventActivity';
export { EventDetails } from './event/EventDetails';
