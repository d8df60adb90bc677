import { useEffect } from 'react';
import type { RidingStyle } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/**
 * Gives every riding style that there is to choose from. They come with the sign-in and are not kept for the next start:
 * whoever needs them then asks for them.
 */
export function useAvailableRidingStyles(): readonly RidingStyle[] {
  const dispatch = useAppDispatch();
  const styles = useAppSelector(({ myProfile }) => myProfile.availableRidingStyles);
  const isMissing = styles.length === 0;
  useEffect(() => {
    if (isMissing) dispatch(actionCreators.fetchAvailableRidingStyles());
  }, [dispatch, isMissing]);
  return styles;
}
