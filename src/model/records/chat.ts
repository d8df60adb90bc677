/** A conversation in the list of one rider's chats. Its key is the partner's id. */
export interface Room {
  /** The record's key; readers add it. */
  readonly _id: string;
  /** The partner's. */
  readonly userName: string;
  readonly avatar: string;
  /** The latest message. */
  readonly preview: string;
  readonly updatedAt: number;
  readonly hasUnread: boolean;
  readonly isBlocked?: boolean;
}

/** A message. Both riders have a copy of the whole conversation. Its key is the message's id. */
export interface Message {
  readonly text: string;
  readonly createdAt: number;
  /** The sender. */
  readonly userId: string;
  readonly userName: string;
  readonly avatar: string;
}

/** How many messages of a room the rider has not seen. */
export interface RoomMeta {
  readonly unreadCount: number;
}
