/** The screens to create, edit and share events. */
export { ComposeEvent } from './form/ComposeEvent';
export { EventShareScreen } from './share/EventShareScreen';
