import type { Store } from '@reduxjs/toolkit';
import { actionCreators as tracking } from '@/modules/Tracking/trackingSlice';
import type { Destination } from '@/shared/navigation/destinations';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import type { RootState } from '@/store/state';

/** Opens the screen that a link or a push message names. The recorded ride's map is closed, since it would cover it. */
export function openLinkedScreen(
  { dispatch, getState }: Store<RootState>,
  { name, params }: Destination,
): void {
  if (getState().tracking.isVisible) dispatch(tracking.toggle(false));
  TopLevelNavigation.navigate(name, params);
}
