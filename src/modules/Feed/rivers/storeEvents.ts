import { actionCreators } from '@/store/domain/events';
import type { RiverEvent } from './sortPriority';

/** Under this name the river holds events in the store, also when the map lets go of them. */
const HOLDER = 'events river';

/**
 * For events that have just come from the server, and only then: the river keeps them for long, and by and by the store has
 * newer ones.
 */
export const storeEvents = (events: readonly RiverEvent[]) =>
  actionCreators.updateEvents(Object.fromEntries(events.map((event) => [event.id, event])), HOLDER);
