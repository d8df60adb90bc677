/*
 * Puts an invite button into the header of the screen that calls the hook. The hook only hands a
 * render function to the navigator, and the rider's permission is checked later, inside the
 * button, so the hook itself needs no profile.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { IconNames } from '@/model/drawings';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { ClubGatedContent } from '@/shared/clubs/ClubGatedContent';
import { IconButton } from '@/shared/components/IconButton';
import { useMyProfileId } from '@/shared/profile/useMyProfile';

/** Adds a button to the screen's header that opens the invitations, for riders who may invite. */
export function useInviteButton({ _id: clubId, archived }: Club): void {
  const navigation = useNavigation();
  // A layout effect runs before the screen is painted, so the header does not appear first without
  // its button.
  useLayoutEffect(() => {
    // An archived club yields `false`, which draws nothing and also replaces a button from before
    // it was archived.
    navigation.setOptions({ headerRight: () => !archived && <InviteButton clubId={clubId} /> });
  }, [navigation, clubId, archived]);
}

function InviteButton({ clubId }: { clubId: string }) {
  const navigation = useNavigation();
  const profileId = useMyProfileId();
  return (
    <ClubGatedContent
      clubId={clubId}
      profileId={profileId}
      permissionsCheck={[Permissions.inviteUser]}
      render={() => (
        <IconButton
          icon={IconNames.Plus}
          variant="nakedSubtle"
          accessibilityLabel={I18n.t('client.clubs.clubInviteScreen.title')}
          onPress={() => navigation.navigate(SignedInRoutes.ClubInvite, { clubId })}
        />
      )}
    />
  );
}
