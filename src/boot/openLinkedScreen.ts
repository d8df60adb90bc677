import type { Store } from '@reduxjs/toolkit';
import { SignedInRoutes } from '@/model/routes';
import { actionCreators as tracking } from '@/modules/Tracking/trackingSlice';
import { openAfterDialogs } from '@/platform/dialogs/pendingDialogs';
import type { Destination } from '@/shared/navigation/destinations';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import type { RootState } from '@/store/state';

/**
 * Opens the screen that a link or a push message names. Open dialogs are cancelled: over another rider's profile,
 * "Delete bike?" would still delete the bike. The recorded ride's map is closed, since it would cover the screen. So is
 * the report form: on iPhones every screen above it becomes a sheet, and dialogs open unseen behind that.
 */
export const openLinkedScreen = (
  { dispatch, getState }: Store<RootState>,
  { name, params }: Destination,
): Promise<void> =>
  openAfterDialogs(() => {
    if (getState().tracking.isVisible) dispatch(tracking.toggle(false));
    if (TopLevelNavigation.getActiveRoute()?.name === SignedInRoutes.Report) TopLevelNavigation.goBack();
    TopLevelNavigation.navigate(name, params);
  });
