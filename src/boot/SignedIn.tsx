import { InCurrentLanguage } from '@/localization/LocalizationProvider';
import { RootNavigator } from '@/navigation/RootNavigator';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { useAppSelector } from '@/store/hooks';
import { WaitingLink } from './DynamicLinks';
import { SignedInProviders } from './SignedInProviders';
import { VersionUpdateDialog } from './VersionUpdateDialog';

/** All that only signed-in riders see. */
export function SignedIn() {
  const viewedTutorial = useAppSelector(({ myProfile }) => myProfile.viewedTutorial);

  return (
    <SignedInProviders>
      <InCurrentLanguage>
        <ThemedBackground>
          <VersionUpdateDialog />
          <WhitePortal name="compose-button" />
          <RootNavigator viewedTutorial={viewedTutorial} />
          <WaitingLink />
          <WhitePortal name="mentions-results" />
          <WhitePortal name="events-location-selector" />
        </ThemedBackground>
      </InCurrentLanguage>
    </SignedInProviders>
  );
}
