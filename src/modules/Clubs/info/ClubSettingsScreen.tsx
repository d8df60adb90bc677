/*
 * Lets a rider archive a club if the rider holds the archiveClub permission. The club id from the
 * route passes through withClubProfile, which supplies the record that Settings works on.
 * ClubGatedContent then chooses between three outcomes: the toggle, a loading indicator or a
 * banner that denies access.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { ClubGatedContent } from '@/shared/clubs/ClubGatedContent';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { withClubProfile } from '../withClubProfile';
import { ArchiveToggle } from './ArchiveToggle';

/** The club's settings: archiving is the only one. */
export function ClubSettingsScreen({ route }: NativeStackScreenProps<SignedInParams, 'ClubSettings'>) {
  useScreenView('club_settings');
  return (
    <ThemedBackground>
      <Settings clubId={route.params.clubId} />
    </ThemedBackground>
  );
}

/**
 * useMyProfileId is a hook called while the props are built, so it runs on each render of this
 * component. It must stay outside the render callbacks, where the gate would decide whether it
 * gets called.
 */
const Settings = withClubProfile(() => ({ notFoundMessage: I18n.t('client.clubs.clubScreen.notFound') }))(
  ({ club }) => (
    <ClubGatedContent
      clubId={club._id}
      profileId={useMyProfileId()}
      permissionsCheck={[Permissions.archiveClub]}
      render={() => (
        <ThemedScrollView>
          <ArchiveToggle club={club} />
        </ThemedScrollView>
      )}
      loadingComponent={() => <DatabaseLoading />}
      permissionDeniedComponent={() => (
        <NotFoundBanner message={I18n.t('client.clubs.clubSettingsScreen.permissionDenied')} />
      )}
    />
  ),
);
