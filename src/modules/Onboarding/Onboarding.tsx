import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { actionCreators } from '@/store/bootSlice';
import { useAppDispatch } from '@/store/hooks';
import { Setup } from './Setup';

/** What a new rider meets first. */
export function Onboarding() {
  const dispatch = useAppDispatch();
  // Before that nobody is asked whether Brumo may send notifications.
  useEffect(() => () => void dispatch(actionCreators.toggleAfterOnboarding(true)), [dispatch]);

  return (
    <>
      <StatusBar backgroundColor={colors.black} barStyle="light-content" />
      <Setup />
    </>
  );
}
