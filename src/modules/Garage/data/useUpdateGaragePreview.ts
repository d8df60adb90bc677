import type { Product } from '@/model/records';

/**
 * Gives what keeps the profile's summary of the rider's garage in step with a product that was saved. With `isNew` it
 * counts as one more.
 */
export function useUpdateGaragePreview(): (
  product: Product,
  previewKey: string,
  options?: { readonly isNew?: boolean },
) => void {
  throw new Error('To come');
}
