/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { Conversation } from './conversation/Conversation';
export { ChatScreen } from './rooms/ChatScreen';
