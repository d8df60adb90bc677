import { InCurrentLanguage } from '@/localization/LocalizationProvider';
import { TooltipLayer } from '@/modules/Consumables/TooltipLayer';
import { loadPiecesAhead } from '@/navigation/piece';
import { RootNavigator } from '@/navigation/RootNavigator';
import { TrackingOverlay } from '@/navigation/TrackingOverlay';
import { ModalStage } from '@/platform/modals/ModalStage';
import { Optional } from '@/shared/components/Optional';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { useAppSelector } from '@/store/hooks';
import { WaitingLink } from './DynamicLinks';
import { PushNotifications } from './PushNotifications';
import { SignedInProviders } from './SignedInProviders';
import { UnsavedRide } from './UnsavedRide';
import { VersionUpdateDialog } from './VersionUpdateDialog';

/** All that only signed-in riders see. */
export function SignedIn() {
  const viewedTutorial = useAppSelector(({ myProfile }) => myProfile.viewedTutorial);

  // The first tab stands by then.
  useTimeout(() => void loadPiecesAhead(), 2_000);

  return (
    <SignedInProviders>
      <InCurrentLanguage>
        <ModalStage>
          <TooltipLayer>
            <ThemedBackground>
              <Optional>
                <VersionUpdateDialog />
              </Optional>
              <Optional>
                <TrackingOverlay />
              </Optional>
              <WhitePortal name="compose-button" />
              <RootNavigator viewedTutorial={viewedTutorial} />
              <Optional>
                <WaitingLink />
              </Optional>
              <WhitePortal name="mentions-results" />
            </ThemedBackground>
          </TooltipLayer>
        </ModalStage>
      </InCurrentLanguage>
      <Optional>
        <PushNotifications />
      </Optional>
      <Optional>
        <UnsavedRide />
      </Optional>
    </SignedInProviders>
  );
}
