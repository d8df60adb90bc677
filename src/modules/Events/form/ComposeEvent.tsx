/** Creates an event, or changes one. */
export const ComposeEvent = () => null;
