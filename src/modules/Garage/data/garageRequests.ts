import type { AxiosResponse } from 'axios';
import { type ActionResult, createAction } from '@/api/actions';
import { http } from '@/api/http';
import { v2ApiUrl, withIds } from '@/api/urls';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { Bike, Gear, Mod, Product, ProductType, ProductUpdate } from '@/model/records';

/** The record of each kind of product. */
export interface ProductOf {
  [DomainObjects.Bike]: Bike;
  [DomainObjects.Mod]: Mod;
  [DomainObjects.Gear]: Gear;
}

interface Products<Type extends ProductType> {
  readonly profileId: string;
  readonly productType: Type;
  readonly location?: GarageLocations;
  readonly queryParams?: Readonly<Record<string, string>>;
}

/** All that a rider has of a kind at one of the garage's locations. */
export const fetchProducts = <Type extends ProductType>({
  profileId,
  productType,
  location = GarageLocations.INVENTORY,
  queryParams,
}: Products<Type>): Promise<AxiosResponse<readonly ProductOf[Type][]>> =>
  http.get(withIds(`${v2ApiUrl}/garages`, profileId, productType, location), { params: queryParams });

export const fetchProduct =
  <Type extends ProductType>(productType: Type) =>
  ({
    profileId,
    productId,
  }: {
    profileId: string;
    productId: string;
  }): Promise<AxiosResponse<ProductOf[Type]>> =>
    http.get(withIds(`${v2ApiUrl}/garages`, profileId, productType, productId));

interface SaveOptions {
  /** What the product is part of; the rider, if absent. */
  readonly turs?: { readonly parent?: string | null; readonly whichParent?: DomainObjects.Bike | null };
  readonly location?: GarageLocations;
}

export const saveProduct =
  (productType: ProductType) =>
  (
    payload: Product,
    { turs, location = GarageLocations.INVENTORY }: SaveOptions = {},
  ): Promise<ActionResult> => {
    const { createdAt: _, isDeleted: __, ...product } = payload;
    return update({
      clientId: payload.clientId,
      location,
      productType,
      turs: {
        ...ownedByRider(),
        ...(turs?.parent && { parent: turs.parent }),
        ...(turs?.whichParent && { whichParent: turs.whichParent }),
      },
      payload: product as Product,
    });
  };

export const deleteProduct =
  (productType: ProductType) =>
  (clientId: string, location = GarageLocations.INVENTORY): Promise<ActionResult> =>
    update({ clientId, location, productType, turs: ownedByRider(), payload: null });

/** Makes one of a product's pictures the one that stands for it. */
export const featureImage =
  (documentType: ProductType) =>
  ({ productId, mediaKey }: { productId: string; mediaKey: string }): Promise<ActionResult> =>
    createAction(ActionTypes.GALLERY_FEATURE_MEDIA, { documentType, documentId: productId, mediaKey });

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
