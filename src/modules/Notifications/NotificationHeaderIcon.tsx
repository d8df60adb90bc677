/** The bell in headers, with the number of unread notifications. */
export function NotificationHeaderIcon() {
  throw new Error('NotificationHeaderIcon is still being built');
}
