import { useMemo } from 'react';
import { unique } from '@/store/domain/keyLists';

type Keys = readonly string[];

/** The optimistic items that the list doesn't contain yet. */
export const useFilterOptimistic = (optimisticKeys: Keys | undefined, keys: Keys | undefined): Keys =>
  useMemo(() => unique(optimisticKeys, keys), [optimisticKeys, keys]);

/** The buffered newer items that are not shown yet. */
export const useBuffer = (bufferKeys: Keys | undefined, keys: Keys | undefined, optimisticKeys: Keys): Keys =>
  useMemo(() => unique(bufferKeys, [...(keys ?? []), ...optimisticKeys]), [bufferKeys, keys, optimisticKeys]);
