/** Keeps the number on the application's icon at what the rider has not read: notifications and messages. */
export function BadgeCount(): null {
  throw new Error('BadgeCount is still being built');
}
