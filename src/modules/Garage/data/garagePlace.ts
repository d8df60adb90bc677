import { GarageLocations } from '@/model/entities';
import type { ModType, ProductType } from '@/model/records';

/** Names one list of products in a rider's garage. */
export interface GaragePlace<Type extends ProductType = ProductType> {
  readonly profileId: string;
  readonly productType: Type;
  /** The garage itself, if absent. */
  readonly location?: GarageLocations | null;
  /** The bike on which modifications are mounted, and which of them. */
  readonly parentId?: string | null;
  readonly modType?: ModType | null;
}

/** Where the entity store keeps that list. */
export function domainNamespace({ profileId, productType, location, parentId, modType }: GaragePlace) {
  return parentId && modType
    ? (`${profileId}:${productType}:${parentId}:${modType}` as const)
    : (`${profileId}:${previewKey({ productType, location })}` as const);
}

/** Under which name the profile sums such products up. */
export const previewKey = ({ productType, location }: Pick<GaragePlace, 'productType' | 'location'>) =>
  location === GarageLocations.WISHLIST ? location : productType;
