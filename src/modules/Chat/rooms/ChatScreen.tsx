/** The riders with whom the rider has written. */
export const ChatScreen = () => null;
