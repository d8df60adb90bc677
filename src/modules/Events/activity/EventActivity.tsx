/** Who comes to an event, and what is said about it. */
export const EventActivity = () => null;
