import { View } from 'react-native';
import { I18n } from '@/localization';
import { ClubRoleStatus } from '@/model/community';
import type { Club, UserClubRole } from '@/model/records';
import { PrimaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useJoinClub } from '../useJoinClub';

interface JoinSectionProps {
  club: Club;
  /** The rider's role, ban or invitation in the club. */
  userClubRole: UserClubRole | null | undefined;
}

/** The button to join a club. The page updates by itself once the server has made the rider a member. */
export function JoinSection({ club, userClubRole }: JoinSectionProps) {
  const { join, shownStatus } = useJoinClub(club, userClubRole);
  const disabledText = disabledTexts[shownStatus];
  return (
    <Section>
      <PrimaryButton
        size="md"
        title={I18n.t(`client.clubs.clubScreen.${disabledText ?? 'joinBtn'}`)}
        disabled={disabledText !== undefined}
        onPress={join}
      />
    </Section>
  );
}

/** The texts of the disabled button. */
const disabledTexts: Partial<Record<ClubRoleStatus, 'disabledJoinedBtn' | 'pendingBtn'>> = {
  [ClubRoleStatus.member]: 'disabledJoinedBtn',
  [ClubRoleStatus.requestedJoin]: 'pendingBtn',
};

const Section = styled(View)({ alignItems: 'center', paddingVertical: spacing(0.5) });
