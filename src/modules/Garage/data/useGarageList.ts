/*
 * Shows one garage section from the store and refetches it into the same place. `fetchList` hands
 * back no products: it merges the response into the stored records and dispatches them, and the
 * selector then renders the new list.
 */
import type { ProductOf, ProductType } from '@/model/records';
import { createEntityMap, entriesOf } from '@/store/domain/entityMap';
import { actionCreators } from '@/store/domain/entityStore';
import { normalize } from '@/store/domain/lists';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { captureError } from './captureError';
import { fetchProducts } from './garageRequests';
import { domainNamespace, type GarageSection } from './garageSection';
import { mergeLocalChanges } from './mergeLocalChanges';

/**
 * One shared constant, so a namespace that isn't in the store yet yields the same empty map on
 * every render.
 */
const noProducts = createEntityMap<never>();

/** A list of products from the store, and a function that refetches it. */
export function useGarageList<Type extends ProductType>(section: GarageSection<Type>) {
  const { parentId, modType } = section;
  const store = useAppStore();
  const namespace = domainNamespace(section);
  const stored = useAppSelector(({ domain }) => domain[namespace]) ?? noProducts;
  const getStored = () => store.getState().domain[namespace] ?? noProducts;
  // Deleted products can still be in the store, marked by `isDeleted`, and are left out here.
  const list = entriesOf(stored).flatMap(([, product]) =>
    product.isDeleted ? [] : [product as ProductOf[Type]],
  );

  /** Resolves with the error, if any, which is logged. */
  const fetchList = () =>
    captureError(async () => {
      const queryParams = {
        ...(parentId && { 'turs.parent': parentId }),
        ...(modType && { type: modType }),
      };
      const { data } = await fetchProducts({ ...section, queryParams });
      // Read after the request, not taken from the render, so that changes made while it was under
      // way take part in the merge.
      const current = getStored();
      const { entities } = normalize(data, ({ clientId }) => clientId);
      const products = Object.entries(entities).map(([id, product]) => [
        id,
        mergeLocalChanges(product, current[id]),
      ]);
      store.dispatch(actionCreators.updateEntities(namespace)(Object.fromEntries(products)));
    });

  return { list, fetchList };
}
