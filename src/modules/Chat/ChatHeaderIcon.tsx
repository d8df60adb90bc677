/** The way to the chats in headers, with the number of unread messages. */
export function ChatHeaderIcon() {
  throw new Error('ChatHeaderIcon is still being built');
}
