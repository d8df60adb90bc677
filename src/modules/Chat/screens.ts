/** What navigation opens. */
export { Conversation } from './conversation/Conversation';
export { ChatScreen } from './rooms/ChatScreen';
