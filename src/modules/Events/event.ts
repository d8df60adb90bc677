/** What is opened from an event's card. */
export { EventActivity } from './activity/EventActivity';
export { EventDetails } from './event/EventDetails';
