/** A ride with all its figures. */
export const ActivityDetails = () => null;
