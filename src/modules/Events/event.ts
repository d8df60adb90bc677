/** The screens of a single event. */
export { EventActivity } from './activity/EventActivity';
export { EventDetails } from './event/EventDetails';
