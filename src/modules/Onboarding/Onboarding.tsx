import { useEffect } from 'react';
import { NavigationButtons } from '@/platform/NavigationButtons';
import { actionCreators } from '@/store/bootSlice';
import { useAppDispatch } from '@/store/hooks';
import { Setup } from './Setup';

/** The first-run setup for a new rider. */
export function Onboarding() {
  const dispatch = useAppDispatch();
  // The rider is asked for the permission to send notifications only after the setup.
  useEffect(() => () => void dispatch(actionCreators.toggleAfterOnboarding(true)), [dispatch]);

  return (
    <>
      <NavigationButtons areOnDark />
      <Setup />
    </>
  );
}
