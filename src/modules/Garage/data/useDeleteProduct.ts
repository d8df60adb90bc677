import type { Store } from '@reduxjs/toolkit';
import { logProfileCrudEvent } from '@/core/analytics';
import { tags } from '@/core/logger';
import { GarageLocations } from '@/model/entities';
import { sendAfterGallerySave } from '@/shared/media/galleryQueue';
import { deletionOf } from '@/store/domain/deletionOf';
import { actionCreators as entities } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { deleteProduct } from './garageRequests';
import { domainNamespace, type GarageSection, previewKey } from './garageSection';
import { hasSummary, withoutProduct, withProduct } from './previews';

/**
 * Returns a function that deletes a product from the rider's garage at once, and restores it when the server refuses.
 */
export function useDeleteProduct(): (section: GarageSection, productId: string) => void {
  const store = useAppStore();
  const update = useOptimisticUpdate(tags.garage);
  return (section, productId) => {
    void update(deletionUpdate(store, section, productId), true);
    const { productType, location } = section;
    logProfileCrudEvent(productType, 'delete', { location: location ?? GarageLocations.INVENTORY });
  };
}

function deletionUpdate(
  { getState }: Store<RootState>,
  section: GarageSection,
  productId: string,
): OptimisticUpdate<boolean> {
  const namespace = domainNamespace(section);
  const key = previewKey(section);
  const product = getState().domain[namespace]?.[productId];
  const summaries = getState().myProfile.previews[key]?.details ?? [];
  /** The product's position in the profile's summary. If the server refuses, it returns there, and not to the end. */
  const index = summaries.findIndex(({ clientId }) => clientId === productId);
  return {
    ...deletionOf(namespace, productId),
    // An older response may have brought the product back into the profile's summary.
    isShown: (isDeleted, { myProfile: { previews } }) => !isDeleted || !hasSummary(previews[key], productId),
    show(isDeleted, { myProfile: { previews } }) {
      const preview = previews[key];
      const storeUpdate = entities.updateSingleEntity(namespace)(productId, { isDeleted });
      if (!preview || !product) return storeUpdate;
      const changed = isDeleted
        ? withoutProduct(preview, productId)
        : withProduct(preview, product, true, Math.max(index, 0));
      return [storeUpdate, myProfile.updateMyProfile({ previews: { ...previews, [key]: changed } })];
    },
    send: () =>
      sendAfterGallerySave(productId, () => deleteProduct(section.productType)(productId, section.location)),
  };
}
