import { useEffect } from 'react';
import type { RidingStyle } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/**
 * Returns all available riding styles. They arrive with the sign-in and are not persisted, so after a restart the first
 * component that needs them fetches them.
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
