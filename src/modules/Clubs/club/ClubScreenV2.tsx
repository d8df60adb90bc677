import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import { ClubRoleStatus, Permissions } from '@/model/community';
import { PostPlaceholders } from '@/modules/Feed/PostPlaceholders';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { getUserCurrentRoleStatus } from '@/shared/clubs/permissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { ClubText } from '../ClubText';
import { withClub } from '../withClub';
import { ClubActions } from './ClubActions';
import { ClubArchived } from './ClubArchived';
import { ClubFeed } from './ClubFeed';
import { ClubHeading, useBannerHeight, useScrolled } from './ClubHeading';
import { ClubIntro } from './ClubIntro';
import { ClubPostComposeButton } from './ClubPostComposeButton';
import { ClubTitle } from './ClubTitle';
import { JoinSection } from './JoinSection';

/** A club's page. */
export function ClubScreenV2({ navigation, route }: NativeStackScreenProps<SignedInParams, 'Club'>) {
  const { clubId } = route.params;
  useScreenView('clubs');
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <ClubActions clubId={clubId} /> }),
    [navigation, clubId],
  );
  return (
    <ThemedBackground>
      <ClubPage {...route.params} />
    </ThemedBackground>
  );
}

/** The standings of those who can become members. */
const visitors: readonly ClubRoleStatus[] = [
  ClubRoleStatus.guest,
  ClubRoleStatus.invited,
  ClubRoleStatus.requestedJoin,
];

const ClubPage = withClub<SignedInParams['Club']>(({ newlyCreated }) => ({
  notFoundMessage: I18n.t('client.clubs.clubScreen.notFound'),
  // The server has taken the form, and is about to write the record.
  notFoundComponent: newlyCreated ? <PagePlaceholder /> : undefined,
  loader: <PagePlaceholder />,
}))(({ club }) => {
  const navigation = useNavigation();
  const { isLoading, userClubRole, userPermissions } = useClubPermissions(club._id, useMyProfile()._id);
  const [scrolled, onScroll] = useScrolled();
  const { name, archived, isPrivate, description } = club;
  const role = getUserCurrentRoleStatus(userClubRole);
  const isMember = userPermissions.includes(Permissions.writePost);
  const canJoin = !isMember && !archived && visitors.includes(role);
  const canRead = isMember || (canJoin && !isPrivate);
  // Posts move up to where the button was.
  useDoubleTapGuard(canJoin);

  useLayoutEffect(
    () => navigation.setOptions({ headerTitle: () => <ClubTitle name={name} scrolled={scrolled} /> }),
    [navigation, name, scrolled],
  );

  useEffect(() => {
    // Whoever is banned while reading comes back to the banner.
    if (!canRead) scrolled.setValue(0);
  }, [canRead, scrolled]);

  const heading = <ClubHeading club={club} scrolled={scrolled} />;
  if (isLoading) {
    return (
      <ScrollView>
        {heading}
        {!archived && <ClubIntro club={club} isMember={false} />}
        <PostPlaceholders />
      </ScrollView>
    );
  }
  const introduction = (
    <>
      {heading}
      {(isMember || canJoin) && <ClubIntro club={club} isMember={isMember} />}
      {archived && (
        <ClubArchived clubId={club._id} canUnarchive={userPermissions.includes(Permissions.archiveClub)} />
      )}
      {canJoin && <JoinSection club={club} standing={userClubRole} />}
      {(canJoin || (role === ClubRoleStatus.banned && !archived)) && description ? (
        <ClubText title={I18n.t('client.clubs.addEditClubScreen.form.description')}>{description}</ClubText>
      ) : null}
    </>
  );
  if (!canRead) return <ScrollView>{introduction}</ScrollView>;
  return (
    <>
      <ClubFeed
        club={club}
        isMember={isMember}
        permissions={userPermissions}
        ListHeaderComponent={introduction}
        onScroll={onScroll}
      />
      {isMember && !archived && <ClubPostComposeButton club={club} />}
    </>
  );
});

/** Stands where the banner and the first posts will be. */
const PagePlaceholder = () => (
  <View>
    <Banner style={{ height: useBannerHeight() }} />
    <PostPlaceholders />
  </View>
);

const Banner = styled(View)({ marginBottom: spacing(6.5), backgroundColor: colors.gray8 });
