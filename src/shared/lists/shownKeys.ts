import { useMemo } from 'react';
import { unique } from '@/store/domain/keyLists';

type Keys = readonly string[];

/** What this device has just made and the list doesn't hold yet. */
export const useFilterOptimistic = (optimisticKeys: Keys | undefined, keys: Keys | undefined): Keys =>
  useMemo(() => unique(optimisticKeys, keys), [optimisticKeys, keys]);

/** The newer items that wait and are not to be seen yet. */
export const useBuffer = (bufferKeys: Keys | undefined, keys: Keys | undefined, optimisticKeys: Keys): Keys =>
  useMemo(() => unique(bufferKeys, [...(keys ?? []), ...optimisticKeys]), [bufferKeys, keys, optimisticKeys]);
