import { logProfileCrudEvent } from '@/core/analytics';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { UploadStatus } from '@/model/entities';
import type { GalleryItem, LocalMedia, Product, ProductType } from '@/model/records';
import { filterRemoteFromLocal, filterSuccessfulRemote } from '@/shared/media/galleryItems';
import { transformLocalMediaToPostableMedia } from '@/shared/media/localMedia';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { isEqual } from '@/store/domain/isEqual';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { domainNamespace, type GaragePlace, previewKey } from '../data/garagePlace';
import { type ProductOf, removeImage, saveProduct } from '../data/garageRequests';
import { useUpdateGaragePreview } from '../data/useUpdateGaragePreview';
import { carryOver } from './carryOver';

/** What the rider has put into a product's form. */
export interface ProductForm<Kind extends Product = Product> {
  readonly product: Kind;
  readonly localMedia: readonly LocalMedia[];
}

/** Gives what saves a product of the rider's garage, and what then sends its new photos, whatever screen is open by then. */
export function useProductSave<Type extends ProductType>(place: GaragePlace<Type>) {
  type Kind = ProductOf[Type];
  const { productType, profileId, modType } = place;
  const store = useAppStore();
  const updatePreview = useUpdateGaragePreview();
  const upload = useGalleryUpload();
  const notificationBar = useNotificationBar();
  const namespace = domainNamespace(place);

  const find = (id: string) => store.getState().domain[namespace]?.[id] as Kind | undefined;
  const write = (product: Kind) => {
    // Where a photo lies on this phone is of no use to others.
    const media = mediaOf(product).map((item) => (isPending(item) ? { ...item, url: null } : item));
    const mediaGallery = { ...product.mediaGallery, media };
    return saveProduct(productType)({ ...product, mediaGallery, ...(modType && { modType }) }, place);
  };
  const toKey = (id: string) => (file: LocalMedia) => `${productType}/${id}/${file.key}`;
  /** Has the server no longer wait for photos. */
  const forget = (productId: string, keys: readonly string[]) =>
    Promise.all(keys.map((mediaKey) => removeImage(productType)({ productId, mediaKey }))).catch(() => {
      // It is reported already, and the server does not wait for ever.
    });
  function show(product: Kind) {
    const isNew = !find(product.clientId);
    store.dispatch(domain.updateSingleEntity(namespace)(product.clientId, product));
    updatePreview(product, previewKey(place), { isNew });
  }

  async function sendPhotos({ product: { clientId: id }, localMedia }: ProductForm<Kind>): Promise<void> {
    /** Changes the gallery as it is by then: the rider goes on while photos are sent, and may delete the product. */
    const change = (next: (media: readonly GalleryItem[]) => readonly GalleryItem[]): Kind | undefined => {
      const product = find(id);
      if (!product || product.isDeleted) return undefined;
      const { mediaGallery } = product;
      return { ...product, mediaGallery: { ...mediaGallery, media: next(mediaGallery?.media ?? []) } };
    };

    const arrived = change((media) => media.filter(filterSuccessfulRemote));
    const files = arrived ? filterRemoteFromLocal(localMedia, mediaOf(arrived)) : [];
    if (files.length === 0) return;
    const begun = change((media) =>
      withCover([...without(files, media), ...files.flatMap((file) => toItem(file, toKey(id)(file)))]),
    );
    if (!begun) return;
    show(begun);
    // Until they have arrived, the product's form shows them as picked.
    const key = draftKey(profileId, id);
    const draft = { basis: { product: begun, localMedia: [] }, form: { product: begun, localMedia: files } };
    store.dispatch(drafts.keepDraft(key, draft));

    let unsent = files;
    try {
      const { media } = await upload(files, { id, type: productType, data: {} }, async () => {
        const named = change((items) => items);
        if (named) await write(named);
      });
      const failed = media.filter(({ uploadStatus }) => uploadStatus === UploadStatus.failed);
      unsent = files.filter((file) => failed.some(isAmong([file])));
    } catch (error) {
      // It is logged already.
      if (error instanceof SessionEnded) return;
    }
    const rest = change((media) => without(unsent, media));
    if (unsent.length === 0 || !rest) {
      if (store.getState().drafts[key] === draft) store.dispatch(drafts.dropDraft(key));
      return;
    }
    show(rest);
    notificationBar.error(I18n.t('client.clubs.addEditClubScreen.imageUploadError'));
    await forget(id, unsent.map(toKey(id)));
  }

  /** Rejects when the server has not taken it. */
  async function save(
    { product: begun }: ProductForm<Kind>,
    { product: edited, localMedia }: ProductForm<Kind>,
  ): Promise<string> {
    const { clientId } = edited;
    const stored = find(clientId);
    const product = carryOver(begun, edited, stored ?? begun);
    const kept = keysOf(mediaOf(edited));
    await forget(
      clientId,
      keysOf(mediaOf(begun).filter(isPending)).filter((key) => !kept.includes(key)),
    );
    if (!stored || !isEqual(product, stored)) {
      await write(product);
      const numImages = mediaOf(product).length + localMedia.length;
      logProfileCrudEvent(productType, stored ? 'edit' : 'add', { numImages, location: place.location });
      show(product);
    }
    return clientId;
  }

  return { save, sendPhotos };
}

const mediaOf = ({ mediaGallery }: Product) => mediaGallery?.media ?? [];

const keysOf = (media: readonly GalleryItem[]) => media.map(({ key }) => key);

const isAmong =
  (files: readonly LocalMedia[]) =>
  (item: GalleryItem): boolean =>
    files.some(({ key }) => item.key.endsWith(key));

const without = (files: readonly LocalMedia[], media: readonly GalleryItem[]) =>
  media.filter((item) => !isAmong(files)(item));

/** A picked photo in the gallery, under the key that the server gives it. */
function toItem(file: LocalMedia, key: string): GalleryItem[] {
  const item = transformLocalMediaToPostableMedia(file);
  return item ? [{ ...item, key, featured: file.featured }] : [];
}

const isPending = ({ uploadStatus }: GalleryItem) => uploadStatus === UploadStatus.pending;

/** The first photo stands for the product, unless the rider has chosen another. */
const withCover = (media: readonly GalleryItem[]): readonly GalleryItem[] =>
  media.some(({ featured }) => featured)
    ? media
    : media.map((item, index) => ({ ...item, featured: index === 0 }));
