import type { Message } from '@/model/records';
import type { QueuedMessage } from '../useQueuedMessages';

/** A message from the Realtime Database, with its key. */
export interface KnownMessage extends Message {
  readonly _id: string;
}

/** A message with its place in the list. */
export interface MessageRow extends Pick<Message, 'text' | 'createdAt'> {
  readonly _id: string;
  readonly isMine: boolean;
  readonly state: QueuedMessage['state'];
  /** The first message of a day has the date above it. */
  readonly startsDay: boolean;
  /** The first or the last of several messages in a row by the same rider. */
  readonly startsTurn: boolean;
  readonly endsTurn: boolean;
}

/** Merges the server's messages with those in the outbox, the newest first. */
export function toRows(
  known: readonly KnownMessage[],
  queued: readonly QueuedMessage[],
  me: string,
): readonly MessageRow[] {
  const arrived = new Set(known.map(({ _id }) => _id));
  const all = [
    ...known
      .filter(({ text }) => text)
      .map(({ _id, text, createdAt, userId }) => ({
        _id,
        text,
        createdAt,
        isMine: userId === me,
        state: 'delivered' as const,
      })),
    ...queued
      .filter(({ _id }) => !arrived.has(_id))
      .map(({ partner, ...message }) => ({ ...message, isMine: true })),
  ];
  const days = all.map(({ createdAt }) => new Date(createdAt).setHours(0, 0, 0, 0));
  const startsDay = (index: number) => Boolean(days[index]) && days[index] !== days[index - 1];
  const startsTurn = (index: number) => startsDay(index) || all[index]?.isMine !== all[index - 1]?.isMine;
  return all
    .map((message, index) => ({
      ...message,
      startsDay: startsDay(index),
      startsTurn: startsTurn(index),
      endsTurn: index === all.length - 1 || startsTurn(index + 1),
    }))
    .reverse();
}
