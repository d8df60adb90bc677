/** A rider's rides. */
export const PastActivities = () => null;
