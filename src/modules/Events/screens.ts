/** What navigation opens. */
export { EventsScreen } from './EventsScreen';
