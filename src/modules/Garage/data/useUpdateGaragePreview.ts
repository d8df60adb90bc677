import type { Product, ProfilePreview } from '@/model/records';
import { useAppStore } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/**
 * Gives what keeps the profile's summary of the rider's garage in step with a product that was saved. With `isNew` it
 * counts as one more, though only once.
 */
export function useUpdateGaragePreview(): (
  product: Product,
  previewKey: string,
  options?: { readonly isNew?: boolean },
) => void {
  const store = useAppStore();
  return (product, previewKey, { isNew = false } = {}) => {
    const { previews } = store.getState().myProfile;
    const changed = withProduct(previews[previewKey], product, isNew);
    store.dispatch(actionCreators.updateMyProfile({ previews: { ...previews, [previewKey]: changed } }));
  };
}

export function withProduct(
  { count, details }: ProfilePreview = { count: 0, details: [] },
  product: Product,
  isNew: boolean,
): ProfilePreview {
  const summaries = details as readonly Product[];
  const isSummedUp = summaries.some(({ clientId }) => clientId === product.clientId);
  if (isSummedUp) {
    const merge = (other: Product) =>
      other.clientId === product.clientId ? { ...other, ...product } : other;
    return { count, details: summaries.map(merge) };
  }
  // The summary may leave products out that are counted.
  return {
    count: Math.max(count + (isNew ? 1 : 0), details.length + 1),
    details: [...details, product],
  };
}
