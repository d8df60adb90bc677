import type { DomainObjects, GarageLocations } from '../entities';
import type { MediaGallery } from './gallery';

/** What every garage product has. `clientId` is made on the device and stays the product's id. */
export interface ProductBase {
  readonly clientId: string;
  readonly location?: GarageLocations;
  readonly mediaGallery?: MediaGallery;
  /** Set by the server. */
  readonly createdAt?: number;
  readonly isDeleted?: boolean;
}

export interface Bike extends ProductBase {
  /** The year as text, as it is typed. */
  readonly year: string;
  readonly make: string;
  readonly model: string;
  readonly nickname?: string;
  readonly description?: string;
  /** False in bikes of the first-run setup. */
  readonly legacy?: boolean;
  // How a bike carried its picture before it had a gallery, the first that is there counts:
  readonly images?: readonly { readonly path?: string; readonly mime?: string; readonly clientId?: string }[];
  readonly deviceUri?: string;
  readonly downloadUrls?: readonly { readonly url: string }[];
  readonly bikePicUrl?: string;
}

export type ModType = 'upgrade' | 'accessory';

/** An upgrade or an accessory of one bike. */
export interface Mod extends ProductBase {
  readonly name: string;
  readonly description: string;
  readonly type: ModType;
  /** The same as `type`; both are written. */
  readonly modType?: ModType;
}

/** What a rider wears and carries. A wish is gear whose location is the wishlist. */
export interface Gear extends ProductBase {
  readonly name: string;
  readonly description: string;
}

/** The record of each kind of product. */
export interface ProductOf {
  readonly [DomainObjects.Bike]: Bike;
  readonly [DomainObjects.Mod]: Mod;
  readonly [DomainObjects.Gear]: Gear;
}

export type ProductType = keyof ProductOf;
export type Product = ProductOf[ProductType];

/** The owner of a product, and what it is part of: a modification is part of a bike. */
export interface Turs {
  readonly parent: string;
  readonly whichParent: DomainObjects.Profile | DomainObjects.Bike;
  readonly owner: string;
  readonly whichOwner: DomainObjects.Profile;
}

/** The data of the command that saves a garage product, or deletes it when the payload is `null`. */
export interface ProductUpdate {
  readonly clientId: string;
  readonly location: GarageLocations;
  readonly productType: ProductType;
  readonly turs: Turs;
  readonly payload: Product | null;
}
