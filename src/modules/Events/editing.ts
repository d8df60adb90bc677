/** What navigation opens for organisers, and for who shares an event. */
export { ComposeEvent } from './form/ComposeEvent';
export { EventShareScreen } from './share/EventShareScreen';
