import { type ActionResult, createAction } from '@/api/actions';
import { type HttpResponse, http } from '@/api/http';
import { v2ApiUrl, withIds } from '@/api/urls';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { Bike, Gear, Mod, Product, ProductType, ProductUpdate } from '@/model/records';

const garages = `${v2ApiUrl}/garages`;

/** The record of each kind of product. */
export interface ProductOf {
  [DomainObjects.Bike]: Bike;
  [DomainObjects.Mod]: Mod;
  [DomainObjects.Gear]: Gear;
}

interface Products<Type extends ProductType> {
  readonly profileId: string;
  readonly productType: Type;
  readonly location?: GarageLocations | null;
  /** In the order in which they go into the address. */
  readonly queryParams?: Readonly<Record<string, string>>;
}

/** All that a rider has of a kind at one of the garage's locations. */
export const fetchProducts = <Type extends ProductType>({
  profileId,
  productType,
  location,
  queryParams,
}: Products<Type>): Promise<HttpResponse<readonly ProductOf[Type][]>> => {
  const address = withIds(garages, profileId, productType, location ?? GarageLocations.INVENTORY);
  return http.get(`${address}?${new URLSearchParams(queryParams)}`);
};

export const fetchProduct =
  <Type extends ProductType>(productType: Type) =>
  ({
    profileId,
    productId,
  }: {
    profileId: string;
    productId: string;
  }): Promise<HttpResponse<ProductOf[Type]>> =>
    http.get(`${withIds(garages, profileId, productType, productId)}?`);

interface SaveOptions {
  /** The bike on which it is mounted. Without one it is the rider's own. */
  readonly parentId?: string | null;
  readonly location?: GarageLocations | null;
}

export const saveProduct =
  (productType: ProductType) =>
  (payload: Product, { parentId, location }: SaveOptions = {}): Promise<ActionResult> => {
    const { createdAt: _, isDeleted: __, ...product } = payload;
    return update({
      clientId: payload.clientId,
      location: location ?? GarageLocations.INVENTORY,
      productType,
      turs: {
        ...ownedByRider(),
        ...(parentId && { parent: parentId, whichParent: DomainObjects.Bike }),
      },
      payload: product as Product,
    });
  };

export const deleteProduct =
  (productType: ProductType) =>
  (clientId: string, location?: GarageLocations | null): Promise<ActionResult> =>
    update({
      clientId,
      location: location ?? GarageLocations.INVENTORY,
      productType,
      turs: ownedByRider(),
      payload: null,
    });

/** Makes one of a product's pictures the one that stands for it. */
export const featureImage =
  (documentType: ProductType) =>
  ({ productId, mediaKey }: { productId: string; mediaKey: string }): Promise<ActionResult> =>
    createAction(ActionTypes.GALLERY_FEATURE_MEDIA, { documentType, documentId: productId, mediaKey });

/** For a picture that is still on its way: one that has arrived goes when the product is saved without it. */
export const removeImage =
  (documentType: ProductType) =>
  ({ productId, mediaKey }: { productId: string; mediaKey: string }): Promise<ActionResult> =>
    createAction(ActionTypes.GALLERY_REMOVE_MEDIA, { documentType, documentId: productId, mediaKey });

const update = (data: ProductUpdate) => createAction(ActionTypes.GARAGE_PRODUCT_UPDATE, data);

const ownedByRider = (): ProductUpdate['turs'] => {
  const owner = getCurrentUserId() ?? '';
  return {
    parent: owner,
    whichParent: DomainObjects.Profile,
    owner,
    whichOwner: DomainObjects.Profile,
  };
};
