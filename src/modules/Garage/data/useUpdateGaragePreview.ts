import type { Product } from '@/model/records';
import { useAppStore } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { withProduct } from './previews';

/**
 * Returns a function that updates a saved product in the profile's summary of the rider's garage. With `isNew` the
 * product is added to the count, but only once.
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
