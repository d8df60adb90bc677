import type { ProductType } from '@/model/records';
import { createEntityMap, entriesOf } from '@/store/domain/entityMap';
import { actionCreators } from '@/store/domain/entityStore';
import { normalize } from '@/store/domain/lists';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { failureOf } from './failureOf';
import { domainNamespace, type GaragePlace } from './garagePlace';
import { fetchProducts, type ProductOf } from './garageRequests';
import { keepOwnChanges } from './keepOwnChanges';

const nothing = createEntityMap<never>();

/** What the store has of a list of products, and what brings it up to date. */
export function useGarageList<Type extends ProductType>(place: GaragePlace<Type>) {
  const { parentId, modType } = place;
  const store = useAppStore();
  const namespace = domainNamespace(place);
  const stored = useAppSelector(({ domain }) => domain[namespace]) ?? nothing;
  const getStored = () => store.getState().domain[namespace] ?? nothing;
  const list = entriesOf(stored).flatMap(([, product]) =>
    product.isDeleted ? [] : [product as ProductOf[Type]],
  );

  /** Resolves with what went wrong, if anything did: that is logged. */
  const fetchList = () =>
    failureOf(async () => {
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
        keepOwnChanges(product, known[id]),
      ]);
      store.dispatch(actionCreators.updateEntities(namespace)(Object.fromEntries(products)));
      // Another device has deleted these. What the rider deletes here may come back.
      const gone = before.flatMap(([id, { isDeleted }]) => (isDeleted || id in entities ? [] : id));
      if (gone.length > 0) store.dispatch(actionCreators.removeEntities(namespace)(namespace, gone));
    });

  return { list, fetchList };
}
