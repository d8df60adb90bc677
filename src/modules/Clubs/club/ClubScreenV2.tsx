import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView } from 'react-native';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { getUserCurrentRoleStatus } from '@/shared/clubs/clubPermissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground, ThemedView } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { ClubText } from '../ClubText';
import { withClubProfile } from '../withClubProfile';
import { useScrollOffset } from './bannerMotion';
import { ClubArchived } from './ClubArchived';
import { ClubFeed } from './ClubFeed';
import { ClubHeaderContent } from './ClubHeaderContent';
import { ClubIntro } from './ClubIntro';
import { ClubPostComposeButton } from './ClubPostComposeButton';
import { clubViewByRole } from './clubViewByRole';
import { FixedBanner } from './FixedBanner';
import { HeaderRightConnect } from './HeaderRightConnect';
import { JoinSection } from './JoinSection';

/** A club's page. */
export function ClubScreenV2({ navigation, route }: NativeStackScreenProps<SignedInParams, 'Club'>) {
  const { clubId } = route.params;
  useScreenView('clubs');
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <HeaderRightConnect clubId={clubId} /> }),
    [navigation, clubId],
  );
  return (
    <ThemedBackground>
      <ClubScreenComponent {...route.params} />
    </ThemedBackground>
  );
}

const ClubScreenComponent = withClubProfile<SignedInParams['Club']>(({ newlyCreated }) => ({
  notFoundMessage: I18n.t('client.clubs.clubScreen.notFound'),
  // The server writes the record of a new club a little after it has accepted the form.
  notFoundComponent: newlyCreated ? <CenteredSpinner /> : undefined,
}))(({ club }) => {
  const { isLoading, userClubRole, userPermissions } = useClubPermissions(club._id, useMyProfileId());
  const [scrollOffset, onScroll] = useScrollOffset();
  const { shows, isMember } = clubViewByRole(club, getUserCurrentRoleStatus(userClubRole), userPermissions);
  const canRead = shows('posts');
  // When the join button disappears, the posts move up to where it was.
  useDoubleTapGuard(shows('joinButton'));

  useEffect(() => {
    // The posts disappear when the rider is banned while reading. The rest starts at the top.
    if (!canRead) scrollOffset.setValue(0);
  }, [canRead, scrollOffset]);

  const banner = <FixedBanner club={club} scrollOffset={scrollOffset} />;
  if (isLoading)
    return (
      <>
        {banner}
        <DatabaseLoading>{null}</DatabaseLoading>
      </>
    );
  const canUnarchive = isMember && userPermissions.includes(Permissions.archiveClub);
  const pageTop = (
    <>
      {shows('intro') && <ClubHeaderContent club={club} scrollOffset={scrollOffset} isFading={isMember} />}
      <ThemedView>
        {shows('intro') && <ClubIntro club={club} isMember={isMember} />}
        {shows('archivedNotice') && (
          <ClubArchived clubId={club._id} canRead={canRead} canUnarchive={canUnarchive} />
        )}
        {shows('joinButton') && <JoinSection club={club} userClubRole={userClubRole} />}
        {shows('description') && club.description ? (
          <ClubText title={I18n.t('client.clubs.addEditClubScreen.form.description')}>
            {club.description}
          </ClubText>
        ) : null}
      </ThemedView>
    </>
  );
  return (
    <>
      {banner}
      {canRead ? (
        <ClubFeed
          club={club}
          isMember={isMember}
          permissions={userPermissions}
          ListHeaderComponent={pageTop}
          onScroll={onScroll}
        />
      ) : (
        <ScrollView>{pageTop}</ScrollView>
      )}
      {shows('composeButton') && <ClubPostComposeButton club={club} />}
    </>
  );
});
