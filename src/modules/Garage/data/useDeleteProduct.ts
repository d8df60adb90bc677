import type { Store } from '@reduxjs/toolkit';
import { logProfileCrudEvent } from '@/core/analytics';
import { GarageLocations } from '@/model/entities';
import { deletionOf } from '@/store/domain/deletionOf';
import { actionCreators as entities } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { domainNamespace, type GaragePlace, previewKey } from './garagePlace';
import { deleteProduct } from './garageRequests';
import { describes, withoutProduct, withProduct } from './previews';

/**
 * Returns a function that deletes a product from the rider's garage at once, and restores it when the server refuses.
 */
export function useDeleteProduct(): (place: GaragePlace, productId: string) => void {
  const store = useAppStore();
  const update = useOptimisticUpdate();
  return (place, productId) => {
    void update(deletion(store, place, productId), true);
    const { productType, location } = place;
    logProfileCrudEvent(productType, 'delete', { location: location ?? GarageLocations.INVENTORY });
  };
}

function deletion(
  { getState }: Store<RootState>,
  place: GaragePlace,
  productId: string,
): OptimisticUpdate<boolean> {
  const namespace = domainNamespace(place);
  const key = previewKey(place);
  const product = getState().domain[namespace]?.[productId];
  const summaries = getState().myProfile.previews[key]?.details ?? [];
  /** Where the product stands in the profile. It comes back there, and not at the end of the row, out of sight. */
  const index = summaries.findIndex(({ clientId }) => clientId === productId);
  return {
    ...deletionOf(namespace, productId),
    // An older response may have brought the product back into the profile's summary.
    isShown: (isDeleted, { myProfile: { previews } }) => !isDeleted || !describes(previews[key], productId),
    show(isDeleted, { myProfile: { previews } }) {
      const preview = previews[key];
      const shown = entities.updateSingleEntity(namespace)(productId, { isDeleted });
      if (!preview || !product) return shown;
      const changed = isDeleted
        ? withoutProduct(preview, productId)
        : withProduct(preview, product, true, Math.max(index, 0));
      return [shown, myProfile.updateMyProfile({ previews: { ...previews, [key]: changed } })];
    },
    send: () => deleteProduct(place.productType)(productId, place.location),
  };
}
