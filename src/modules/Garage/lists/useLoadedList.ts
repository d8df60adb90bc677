import type { ProductType } from '@/model/records';
import { domainNamespace, type GarageSection } from '../data/garageSection';
import { useGarageList } from '../data/useGarageList';
import { useGarageLoader } from '../data/useGarageLoader';

/** A list of products that is kept up to date while its screen is open. */
export function useLoadedList<Type extends ProductType>(section: GarageSection<Type>) {
  const { list, fetchList } = useGarageList(section);
  return { list, ...useGarageLoader({ load: fetchList, key: domainNamespace(section) }) };
}

export type LoadedList<Type extends ProductType> = ReturnType<typeof useLoadedList<Type>>;
