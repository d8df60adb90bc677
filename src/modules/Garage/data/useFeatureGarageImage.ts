/*
 * Switches which photo of a garage product is its cover, showing the change before the server has
 * answered. The update works on one value, the key of the featured photo: `read` takes it from the
 * store, `show` turns a key into store actions, and `send` passes it to the server by way of
 * `sendAfterGallerySave`. `read` and `show` look the product up in the state they are given, so
 * they don't depend on what was rendered.
 */
import { tags } from '@/core/logger';
import type { Product } from '@/model/records';
import { changeCover, withCover } from '@/shared/media/galleryItems';
import { sendAfterGallerySave } from '@/shared/media/galleryQueue';
import { actionCreators as entities } from '@/store/domain/entityStore';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { featureImage } from './garageRequests';
import { domainNamespace, type GarageSection, previewKey } from './garageSection';
import { withProduct } from './previews';

/**
 * Returns a function that makes one of a product's photos its cover. Resolves as `useOptimisticUpdate` does. After a
 * refusal the previous cover is restored.
 */
export function useFeatureGarageImage(
  section: GarageSection,
  productId: string,
): (mediaKey: string) => Promise<boolean | undefined> {
  const update = useOptimisticUpdate(tags.garage);
  return (mediaKey) => update(featuredPhotoUpdate(section, productId), mediaKey);
}

function featuredPhotoUpdate(
  section: GarageSection,
  productId: string,
): OptimisticUpdate<string | undefined> {
  const namespace = domainNamespace(section);
  const key = previewKey(section);
  const find = ({ domain }: RootState): Product | undefined => domain[namespace]?.[productId];
  return {
    subject: `featured:${productId}`,
    // Undefined if the product, its gallery or a featured photo is absent.
    read: (state) => find(state)?.mediaGallery?.media.find(({ featured }) => featured)?.key,
    show(mediaKey, state) {
      const product = find(state);
      // Without a stored gallery there is nothing to mark, so no action is dispatched.
      if (!product?.mediaGallery) return [];
      const mediaGallery = withCover(product.mediaGallery, mediaKey);
      const { previews } = state.myProfile;
      // The profile's preview has its own copy of the product and must change together with the
      // record. `false` says that the product isn't new.
      const preview = withProduct(previews[key], { ...product, mediaGallery }, false);
      return [
        entities.updateSingleEntity(namespace)(productId, { mediaGallery }),
        myProfile.updateMyProfile({ previews: { ...previews, [key]: preview } }),
      ];
    },
    inRecord: { id: () => productId, change: changeCover },
    send: (mediaKey = '') =>
      sendAfterGallerySave(productId, () => featureImage(section.productType)({ productId, mediaKey })),
  };
}
