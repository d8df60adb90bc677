/** One event: when and where, who comes, and what the rider answers. */
export const EventDetails = () => null;
