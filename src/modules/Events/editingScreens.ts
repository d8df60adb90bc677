/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { ComposeEvent } from './form/ComposeEvent';
export { EventShareScreen } from './share/EventShareScreen';
