import { sendAfterPending, sendEachInOrder } from '@/api/sendInOrder';

const subjectOf = (productId: string) => `product:${productId}`;

/**
 * A queue for saves of a product. Each sends the whole product, so it has to start with the result of the one before:
 * otherwise the save with a new photo would bring an old name back.
 */
export const queueProductSave = <Result>(productId: string, save: () => Promise<Result>): Promise<Result> =>
  sendEachInOrder(subjectOf(productId), save);

/** For a deletion and a new cover: a slow save that arrives later would undo them. */
export const sendAfterProductSave = <Result>(
  productId: string,
  send: () => Promise<Result>,
): Promise<Result> => sendAfterPending(subjectOf(productId), send);
