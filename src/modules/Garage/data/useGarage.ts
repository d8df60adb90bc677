import { useState } from 'react';
import shortId from '@/api/shortId';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { ModType, ProductOf, ProductType } from '@/model/records';
import { actionCreators } from '@/store/domain/entityStore';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { captureError } from './captureError';
import { fetchProduct } from './garageRequests';
import { domainNamespace, type GarageSection } from './garageSection';
import { mergeLocalChanges } from './mergeLocalChanges';

interface GarageProduct<Type extends ProductType> {
  /** The store's copy, or the initial values of a new product. */
  readonly product: ProductOf[Type];
  readonly isStored: boolean;
  /** Changes the store's record only. */
  readonly update: (changes: Partial<ProductOf[Type]>) => void;
  /** Refetches the product. Resolves with the error, if any, which is logged. */
  readonly fetch: () => Promise<unknown>;
}

/** One product of a garage. Without a `productId` it is a new one, which keeps its id while the screen is mounted. */
export function useGarage<Type extends ProductType>({
  productId,
  ...section
}: GarageSection<Type> & { readonly productId?: string }): GarageProduct<Type> {
  const { profileId, productType } = section;
  const { dispatch, getState } = useAppStore();
  const [newId] = useState(shortId);
  const id = productId ?? newId;
  const namespace = domainNamespace(section);
  const stored = useAppSelector(({ domain }) => domain[namespace]?.[id]) as ProductOf[Type] | undefined;

  const update = (changes: Partial<ProductOf[Type]>) => {
    dispatch(actionCreators.updateSingleEntity(namespace)(id, changes));
  };

  return {
    product: stored ?? newProduct(section, id),
    isStored: stored !== undefined,
    update,
    fetch: () =>
      captureError(async () => {
        const { data } = await fetchProduct(productType)({ profileId, productId: id });
        if (data) update(mergeLocalChanges(data, getState().domain[namespace]?.[id]));
      }),
  };
}

function newProduct<Type extends ProductType>(
  { productType, location, modType }: GarageSection<Type>,
  clientId: string,
): ProductOf[Type] {
  const initialFields: { readonly [Key in ProductType]: Omit<ProductOf[Key], 'clientId'> } = {
    [DomainObjects.Bike]: { year: '2010', make: '', model: '' },
    // The list that opens the editor for a new one names its kind.
    [DomainObjects.Mod]: { name: '', description: '', type: modType as ModType },
    [DomainObjects.Gear]: { name: '', description: '' },
  };
  return {
    clientId,
    ...initialFields[productType],
    mediaGallery: { media: [] },
    location: location ?? GarageLocations.INVENTORY,
  } as unknown as ProductOf[Type];
}
