import { useEffect, useState } from 'react';
import { InCurrentLanguage } from '@/localization/LocalizationProvider';
import { TooltipLayer } from '@/modules/Consumables/TooltipLayer';
import { TooltipStateProvider } from '@/modules/Consumables/TooltipStateProvider';
import { preloadScreens } from '@/navigation/lazyScreens';
import { RootNavigator } from '@/navigation/RootNavigator';
import { TrackingOverlay } from '@/navigation/TrackingOverlay';
import { ModalStage } from '@/platform/modals/ModalStage';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { actionCreators } from '@/store/bootSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { WaitingLink } from './DynamicLinks';
import { InterruptedCapture } from './InterruptedCapture';
import { PushNotifications } from './PushNotifications';
import { SignedInProviders } from './SignedInProviders';
import { UnsavedRide } from './UnsavedRide';
import { VersionUpdateDialog } from './VersionUpdateDialog';

/** Everything that only signed-in riders see. */
export function SignedIn() {
  const viewedTutorial = useAppSelector(({ myProfile }) => myProfile.viewedTutorial);
  // `viewedTutorial` turns true in the middle of the first-run setup, so its first value is kept.
  const [startsWithSetup] = useState(viewedTutorial === false);
  const isOnboarded = useAppSelector(({ boot }) => boot.afterOnboardingView);
  const dispatch = useAppDispatch();

  // A rider without the first-run setup is past it from the start. Otherwise the setup sets this when it closes.
  useEffect(() => {
    if (!startsWithSetup) dispatch(actionCreators.toggleAfterOnboarding(true));
  }, [startsWithSetup, dispatch]);

  // By then the first tab is visible, and preloading doesn't slow it down.
  useTimeout(() => void preloadScreens(), 2_000);

  return (
    <SignedInProviders>
      <InCurrentLanguage>
        {/* Its texts come from the server in the rider's language. */}
        <TooltipStateProvider>
          <ModalStage>
            <TooltipLayer>
              <ThemedBackground>
                <LocalErrorBoundary>
                  <VersionUpdateDialog />
                </LocalErrorBoundary>
                <LocalErrorBoundary>
                  <TrackingOverlay />
                </LocalErrorBoundary>
                <WhitePortal name="compose-button" />
                <RootNavigator viewedTutorial={viewedTutorial} />
                <LocalErrorBoundary>
                  <WaitingLink isInSetup={startsWithSetup && !isOnboarded} />
                </LocalErrorBoundary>
                <LocalErrorBoundary>
                  <InterruptedCapture />
                </LocalErrorBoundary>
                <WhitePortal name="mentions-results" />
              </ThemedBackground>
            </TooltipLayer>
          </ModalStage>
        </TooltipStateProvider>
      </InCurrentLanguage>
      <LocalErrorBoundary>
        <PushNotifications />
      </LocalErrorBoundary>
      <LocalErrorBoundary>
        <UnsavedRide />
      </LocalErrorBoundary>
    </SignedInProviders>
  );
}
