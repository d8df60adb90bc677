import { GarageLocations } from '@/model/entities';
import type { ModType, ProductType } from '@/model/records';

/** Identifies one list of products in a rider's garage, such as the wishlist or the upgrades of a bike. */
export interface GarageSection<Type extends ProductType = ProductType> {
  readonly profileId: string;
  readonly productType: Type;
  /** `null` or absent for the garage itself. */
  readonly location?: GarageLocations | null;
  /** For modifications: the bike on which they are mounted, and their kind. */
  readonly parentId?: string | null;
  readonly modType?: ModType | null;
}

/** The entity store's namespace for the list. */
export function domainNamespace({ profileId, productType, location, parentId, modType }: GarageSection) {
  return parentId && modType
    ? (`${profileId}:${productType}:${parentId}:${modType}` as const)
    : (`${profileId}:${previewKey({ productType, location })}` as const);
}

/** The profile's key for its summary of these products. */
export const previewKey = ({ productType, location }: Pick<GarageSection, 'productType' | 'location'>) =>
  location === GarageLocations.WISHLIST ? location : productType;
