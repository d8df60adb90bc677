import type { Product, ProfilePreview } from '@/model/records';

const summaries = (preview: ProfilePreview | undefined) => preview?.details ?? [];

/** Whether a profile tells more of a product than that there is one. */
export const describes = (preview: ProfilePreview | undefined, productId: string): boolean =>
  summaries(preview).some(({ clientId }) => clientId === productId);

/** What a profile says of its garage, after a product was changed, or added: then it counts as one more. */
export function withProduct(
  preview: ProfilePreview | undefined,
  product: Product,
  isNew: boolean,
): ProfilePreview {
  const details = summaries(preview);
  const count = preview?.count ?? 0;
  if (describes(preview, product.clientId)) {
    const merge = (other: Product) =>
      other.clientId === product.clientId ? { ...other, ...product } : other;
    return { count, details: details.map(merge) };
  }
  // The summary may leave products out that are counted.
  return { count: Math.max(count + (isNew ? 1 : 0), details.length + 1), details: [...details, product] };
}

export const withoutProduct = (preview: ProfilePreview, productId: string): ProfilePreview => ({
  count: Math.max(preview.count - 1, 0),
  details: summaries(preview).filter(({ clientId }) => clientId !== productId),
});
