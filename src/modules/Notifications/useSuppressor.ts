import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { logger } from '@/core/logger';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from './notificationsSlice';

/**
 * While a screen has the focus, push messages on these channels are not shown: the screen shows their content already.
 */
export function useSuppressor(channels: readonly string[]): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const keys = JSON.stringify(channels);

  useEffect(() => {
    if (!isFocused) return;
    if (keys === '[]') logger.warn('Invalid data supplied to withSuppressor hoc');
    dispatch(actionCreators.setSuppressor(JSON.parse(keys)));
    return () => void dispatch(actionCreators.clearSuppressor());
  }, [dispatch, isFocused, keys]);
}
