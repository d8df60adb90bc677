/** What two riders write to each other. */
export const Conversation = () => null;
