import type { Product, ProfilePreview } from '@/model/records';

const getSummaries = (preview: ProfilePreview | undefined) => preview?.details ?? [];

/** Whether the profile has a summary of this product, and does not only count it. */
export const hasSummary = (preview: ProfilePreview | undefined, productId: string): boolean =>
  getSummaries(preview).some(({ clientId }) => clientId === productId);

/**
 * The profile's summary of the garage after a product was changed, or added with `isNew`. A product that is not in it
 * comes before the one at `index`.
 */
export function withProduct(
  preview: ProfilePreview | undefined,
  product: Product,
  isNew: boolean,
  index = Number.POSITIVE_INFINITY,
): ProfilePreview {
  const details = getSummaries(preview);
  const count = preview?.count ?? 0;
  if (hasSummary(preview, product.clientId)) {
    const merge = (other: Product) =>
      other.clientId === product.clientId ? { ...other, ...product } : other;
    return { count, details: details.map(merge) };
  }
  // The count may include products that have no summary.
  return {
    count: Math.max(count + (isNew ? 1 : 0), details.length + 1),
    details: [...details.slice(0, index), product, ...details.slice(index)],
  };
}

export const withoutProduct = (preview: ProfilePreview, productId: string): ProfilePreview => ({
  count: Math.max(preview.count - 1, 0),
  details: getSummaries(preview).filter(({ clientId }) => clientId !== productId),
});
