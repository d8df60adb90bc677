/** Makes a post of an event. */
export const EventShareScreen = () => null;
