/*
 * Builds the requests for garage products. Reads are GET requests to an address made from the
 * rider and the product type, while changes are sent as actions. A save and a deletion share
 * `update` and differ in the payload: a product, or null. Several functions take the product type
 * first and return the function that does the work, so that callers can bind the type once. Where
 * a location is used, a missing one means the inventory.
 */
import { type ActionResult, createAction } from '@/api/actions';
import { type HttpResponse, http } from '@/api/http';
import { v2ApiUrl, withIds } from '@/api/urls';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { Product, ProductOf, ProductType, ProductUpdate } from '@/model/records';

const garages = `${v2ApiUrl}/garages`;

interface ProductQuery<Type extends ProductType> {
  readonly profileId: string;
  readonly productType: Type;
  readonly location?: GarageLocations | null;
  /** Query parameters, in the order in which they appear in the address. */
  readonly queryParams?: Readonly<Record<string, string>>;
}

/** All products of one type at one location of a rider's garage. */
export const fetchProducts = <Type extends ProductType>({
  profileId,
  productType,
  location,
  queryParams,
}: ProductQuery<Type>): Promise<HttpResponse<readonly ProductOf[Type][]>> => {
  const url = withIds(garages, profileId, productType, location ?? GarageLocations.INVENTORY);
  // The parameters keep the order of the object's keys: `{ a: '1', b: '2' }` ends the address with
  // "?a=1&b=2". Without parameters only the "?" remains.
  return http.get(`${url}?${new URLSearchParams(queryParams)}`);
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

/**
 * Both are optional, and null means the same as absent.
 */
interface SaveOptions {
  /** The bike on which the product is mounted. Without it, the product belongs to the rider directly. */
  readonly parentId?: string | null;
  readonly location?: GarageLocations | null;
}

export const saveProduct =
  (productType: ProductType) =>
  (payload: Product, { parentId, location }: SaveOptions = {}): Promise<ActionResult> => {
    // `createdAt` and `isDeleted` are taken out of the payload, so these fields of the local copy
    // are never sent with a save.
    const { createdAt: _, isDeleted: __, ...product } = payload;
    // The spread of the parent has to come after that of the rider, whose `parent` and
    // `whichParent` it replaces. For a part with `parentId` "b1" the parent is bike "b1", while
    // the owner remains the rider.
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

/** Makes one of a product's photos its cover. */
export const featureImage =
  (documentType: ProductType) =>
  ({ productId, mediaKey }: { productId: string; mediaKey: string }): Promise<ActionResult> =>
    createAction(ActionTypes.GALLERY_FEATURE_MEDIA, { documentType, documentId: productId, mediaKey });

const update = (data: ProductUpdate) => createAction(ActionTypes.GARAGE_PRODUCT_UPDATE, data);

/**
 * The user is looked up for each action and not once when the module loads, so the ids belong to
 * whoever is signed in at that moment.
 */
const ownedByRider = (): ProductUpdate['turs'] => {
  const owner = getCurrentUserId() ?? '';
  return {
    parent: owner,
    whichParent: DomainObjects.Profile,
    owner,
    whichOwner: DomainObjects.Profile,
  };
};
