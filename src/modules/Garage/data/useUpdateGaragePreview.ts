import { correctOlderReads } from '@/api/ownWrites';
import type { Product, Profile } from '@/model/records';
import { useAppStore } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { hasSummary, withProduct } from './previews';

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
    const update = ({ previews }: Pick<Profile, 'previews'>) => ({
      previews: { ...previews, [previewKey]: withProduct(previews[previewKey], product, isNew) },
    });
    const { myProfile } = store.getState();
    store.dispatch(actionCreators.updateMyProfile(update(myProfile)));
    if (!isNew) return;
    // An older profile lacks the new product.
    void correctOlderReads(myProfile._id, (profile: Partial<Profile>) => {
      const { previews } = profile;
      if (!previews || hasSummary(previews[previewKey], product.clientId)) return profile;
      return { ...profile, ...update({ previews }) };
    });
  };
}
