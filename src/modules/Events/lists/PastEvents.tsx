/** The events that the rider has been to. */
export const PastEvents = () => null;
