/** A rider's events. */
export const EventListScreen = () => null;
