import type { ProductType } from '@/model/records';
import { domainNamespace, type GaragePlace } from '../data/garagePlace';
import { useGarageList } from '../data/useGarageList';
import { useLoaded } from '../data/useLoaded';

/** A list of products that is kept up to date while its screen is open. */
export function useLoadedList<Type extends ProductType>(place: GaragePlace<Type>) {
  const { list, fetchList } = useGarageList(place);
  return { list, ...useLoaded({ load: fetchList, key: domainNamespace(place) }) };
}

export type LoadedList<Type extends ProductType> = ReturnType<typeof useLoadedList<Type>>;
