/*
 * Shows one club to a rider, together with the actions that concern the rider's own relation to
 * it. The route supplies just a club id; withClubProfile turns it into a club record twice, once
 * for the page body and once for the report menu in the header. In the body, the rider's
 * permissions decide whether the notification switches and the leave row appear. Leaving is handed
 * to useLeaveClub, and reporting opens the Report route with the club's id.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { hasPermission } from '@/shared/clubs/clubPermissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { StyledSection } from '@/shared/components/layout';
import { Line } from '@/shared/components/lines';
import { MenuRow } from '@/shared/components/MenuRow';
import { MoreButton } from '@/shared/components/MoreButton';
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { LogoutIcon } from '@/shared/profile/profileParts';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { ClubText } from '../ClubText';
import { ClubMetaDetails } from '../directory/ClubMetaDetails';
import { withClubProfile } from '../withClubProfile';
import { NotificationSettings } from './NotificationSettings';
import { useLeaveClub } from './useLeaveClub';

/** A club's description and rules, and its members' own settings. */
export function ClubInfoScreen({ navigation, route }: NativeStackScreenProps<SignedInParams, 'ClubInfo'>) {
  const { clubId } = route.params;
  useScreenView('club_info');
  // The navigator draws the header outside this component's tree, so the menu is passed to it as
  // an option. A layout effect does this before the screen is painted, which keeps the header from
  // first appearing without its button. A new clubId installs a new menu.
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <ReportMenu clubId={clubId} /> }),
    [navigation, clubId],
  );
  return (
    <ThemedBackground>
      <Info clubId={clubId} />
    </ThemedBackground>
  );
}

const Info = withClubProfile(() => ({ notFoundMessage: I18n.t('client.clubs.clubInfoScreen.notFound') }))(
  ({ club }) => {
    // These are the signed-in rider's permissions in this club, so two riders can see different
    // rows on the same page.
    const { userPermissions } = useClubPermissions(club._id, useMyProfileId());
    const leave = useLeaveClub(club);
    const { readPost, writePost } = Permissions;
    // The headings reuse the labels of the club form, so a label changed for the form changes here
    // too.
    const texts = 'client.clubs.addEditClubScreen.form';
    return (
      <ThemedScrollView>
        <StyledSection>
          <ClubMetaDetails club={club} />
        </StyledSection>
        <ClubText title={I18n.t(`${texts}.description`)}>{club.description || 'NA'}</ClubText>
        {club.rules ? <ClubText title={I18n.t(`${texts}.rules`)}>{club.rules}</ClubText> : null}
        {hasPermission([readPost, writePost], userPermissions) && (
          <>
            <Line />
            <NotificationSettings clubId={club._id} />
            <Line />
          </>
        )}
        {userPermissions.includes(Permissions.leave) && (
          <MenuRow
            title={I18n.t('client.clubs.clubInfoScreen.leaveClubAction.title')}
            icon={<LogoutIcon />}
            onPress={leave}
          />
        )}
      </ThemedScrollView>
    );
  },
);

/**
 * The menu receives its own club from withClubProfile because it shares no parent with Info that
 * could pass one down. It also takes the navigation object from the hook, since the screen hands
 * it nothing but the id.
 */
const ReportMenu = withClubProfile(() => ({ dataOnly: true }))(({ club }) => {
  const navigation = useNavigation();
  const [open] = useDynamicActionSheet({
    options: [
      {
        display: I18n.t('client.clubs.clubInfoScreen.contextMenu.reportClub'),
        handler: () =>
          navigation.navigate(SignedInRoutes.Report, {
            entityType: DomainObjects.Club,
            reportedId: club._id,
          }),
      },
    ],
  });
  return <MoreButton onPress={open} />;
});
