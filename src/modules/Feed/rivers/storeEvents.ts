import { actionCreators } from '@/store/domain/events';
import type { RiverEvent } from './sortPriority';

/** The river's name as a subscriber in the store. It keeps the events there when the map releases them. */
const SUBSCRIBER = 'events river';

/**
 * Call this only with events that have just come from the server: the river keeps its copies for long, while the store
 * receives newer ones.
 */
export const storeEvents = (events: readonly RiverEvent[]) =>
  actionCreators.updateEvents(Object.fromEntries(events.map((event) => [event.id, event])), SUBSCRIBER);
