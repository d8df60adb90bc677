import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { getUserCurrentRoleStatus } from '@/shared/clubs/clubPermissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { ClubText } from '../ClubText';
import { withClubProfile } from '../withClubProfile';
import { ClubArchived } from './ClubArchived';
import { ClubFeed } from './ClubFeed';
import { ClubHeading, useBannerHeight, useScrollOffset } from './ClubHeading';
import { ClubIntro } from './ClubIntro';
import { ClubPostComposeButton } from './ClubPostComposeButton';
import { ClubTitle } from './ClubTitle';
import { clubViewByRole } from './clubViewByRole';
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
      <ClubPage {...route.params} />
    </ThemedBackground>
  );
}

const ClubPage = withClubProfile<SignedInParams['Club']>(({ newlyCreated }) => ({
  notFoundMessage: I18n.t('client.clubs.clubScreen.notFound'),
  // The server writes the record of a new club a little after it has accepted the form.
  notFoundComponent: newlyCreated ? <PagePlaceholder /> : undefined,
  loader: <PagePlaceholder />,
}))(({ club }) => {
  const navigation = useNavigation();
  const { isLoading, userClubRole, userPermissions } = useClubPermissions(club._id, useMyProfileId());
  const [scrollOffset, onScroll] = useScrollOffset();
  const { name, archived, description } = club;
  const { shows, isMember } = clubViewByRole(club, getUserCurrentRoleStatus(userClubRole), userPermissions);
  const canRead = shows('posts');
  // When the join button disappears, the posts move up to where it was.
  useDoubleTapGuard(shows('joinButton'));

  useLayoutEffect(
    () => navigation.setOptions({ headerTitle: () => <ClubTitle name={name} scrollOffset={scrollOffset} /> }),
    [navigation, name, scrollOffset],
  );

  useEffect(() => {
    // The posts disappear when the rider is banned while reading. The rest starts at the top.
    if (!canRead) scrollOffset.setValue(0);
  }, [canRead, scrollOffset]);

  const heading = <ClubHeading club={club} scrollOffset={scrollOffset} />;
  if (isLoading) {
    return (
      <ScrollView>
        {heading}
        {!archived && <ClubIntro club={club} isMember={false} />}
        <CenteredSpinner />
      </ScrollView>
    );
  }
  const pageTop = (
    <>
      {heading}
      {shows('intro') && <ClubIntro club={club} isMember={isMember} />}
      {shows('archivedNotice') && (
        <ClubArchived clubId={club._id} canUnarchive={userPermissions.includes(Permissions.archiveClub)} />
      )}
      {shows('joinButton') && <JoinSection club={club} userClubRole={userClubRole} />}
      {shows('description') && description ? (
        <ClubText title={I18n.t('client.clubs.addEditClubScreen.form.description')}>{description}</ClubText>
      ) : null}
    </>
  );
  if (!canRead) return <ScrollView>{pageTop}</ScrollView>;
  return (
    <>
      <ClubFeed
        club={club}
        isMember={isMember}
        permissions={userPermissions}
        ListHeaderComponent={pageTop}
        onScroll={onScroll}
      />
      {shows('composeButton') && <ClubPostComposeButton club={club} />}
    </>
  );
});

/** Shown while the club loads: a grey banner and a spinner. */
const PagePlaceholder = () => (
  <View>
    <Banner style={{ height: useBannerHeight() }} />
    <CenteredSpinner />
  </View>
);

const Banner = styled(View)({ marginBottom: spacing(6.5), backgroundColor: colors.gray8 });
