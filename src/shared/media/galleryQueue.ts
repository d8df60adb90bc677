import { sendAfterPending, sendEachInOrder } from '@/api/sendInOrder';

const subjectOf = (recordId: string) => `gallery:${recordId}`;

/**
 * A queue for saves that send the whole gallery of a post, an event or a garage product. Each has to start with the
 * result of the one before: otherwise removed pictures and old texts would return, and new pictures would be lost.
 */
export const queueGallerySave = <Result>(recordId: string, save: () => Promise<Result>): Promise<Result> =>
  sendEachInOrder(subjectOf(recordId), save);

/** For a deletion and a new cover: a slow save that arrives later would undo them. */
export const sendAfterGallerySave = <Result>(
  recordId: string,
  send: () => Promise<Result>,
): Promise<Result> => sendAfterPending(subjectOf(recordId), send);
