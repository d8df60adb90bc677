import type { ProductOf, ProductType } from '@/model/records';
import { createEntityMap, entriesOf } from '@/store/domain/entityMap';
import { actionCreators } from '@/store/domain/entityStore';
import { normalize } from '@/store/domain/lists';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { captureError } from './captureError';
import { domainNamespace, type GaragePlace } from './garagePlace';
import { fetchProducts } from './garageRequests';
import { mergeLocalChanges } from './mergeLocalChanges';

const nothing = createEntityMap<never>();

/** A list of products from the store, and a function that refetches it. */
export function useGarageList<Type extends ProductType>(place: GaragePlace<Type>) {
  const { parentId, modType } = place;
  const store = useAppStore();
  const namespace = domainNamespace(place);
  const stored = useAppSelector(({ domain }) => domain[namespace]) ?? nothing;
  const getStored = () => store.getState().domain[namespace] ?? nothing;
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
      const before = entriesOf(getStored());
      const { data } = await fetchProducts({ ...place, queryParams });
      const known = getStored();
      const { entities } = normalize(data, ({ clientId }) => clientId);
      const products = Object.entries(entities).map(([id, product]) => [
        id,
        mergeLocalChanges(product, known[id]),
      ]);
      store.dispatch(actionCreators.updateEntities(namespace)(Object.fromEntries(products)));
      // Removes products that were deleted on another device. Products that the rider has deleted here stay, as the
      // server may still refuse.
      const gone = before.flatMap(([id, { isDeleted }]) => (isDeleted || id in entities ? [] : id));
      if (gone.length > 0) store.dispatch(actionCreators.removeEntities(namespace)(namespace, gone));
    });

  return { list, fetchList };
}
