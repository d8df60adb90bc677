/*
 * Keeps the riding styles in the store's `myProfile` slice and hands them to forms. The loader
 * asks the server only while the stored list is empty, and a fetched list goes into the store,
 * from which the hook reads it back.
 */
import { fetchRidingStyles } from '@/api/profiles';
import type { RidingStyle } from '@/model/records';
import { type FetchState, useFetch } from '@/shared/hooks/useFetch';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

interface RidingStyleChoice extends Pick<FetchState, 'error' | 'fetch'> {
  readonly styles: readonly RidingStyle[];
}

/** For forms that offer all riding styles: returns them, or the error if they failed to load. */
export function useRidingStyleChoice(): RidingStyleChoice {
  const dispatch = useAppDispatch();
  const styles = useAppSelector(({ myProfile }) => myProfile.availableRidingStyles);
  const { error, fetch } = useFetch(
    'riding styles',
    async () => (styles.length > 0 ? styles : (await fetchRidingStyles()).data),
    (found) => {
      // The loader returns the stored array itself when it isn't empty, so this identity check
      // dispatches only a list that was newly fetched.
      if (found !== styles) dispatch(actionCreators.fetchRidingStylesSuccess(found));
    },
  );
  return { styles, error, fetch };
}
