import type { ProductType } from '@/model/records';
import type { GaragePlace } from './garagePlace';
import type { ProductOf } from './garageRequests';

export interface GarageProduct<Type extends ProductType> {
  /** What the store has of it, or else what a new one begins with. */
  readonly product: ProductOf[Type];
  /** Changes the store's record only. */
  readonly update: (changes: Partial<ProductOf[Type]>) => void;
  /** Sends the product to the server, and resolves with its id once that has taken it. */
  readonly save: (product: ProductOf[Type]) => Promise<string>;
  /** Brings the store's record up to date. A failure is logged. */
  readonly fetch: () => Promise<void>;
}

/** One product of a garage. Without a `productId` it is a new one, whose id stays the same as long as the screen lives. */
export function useGarage<Type extends ProductType>(
  _: GaragePlace & { readonly productType: Type; readonly productId?: string },
): GarageProduct<Type> {
  throw new Error('To come');
}
