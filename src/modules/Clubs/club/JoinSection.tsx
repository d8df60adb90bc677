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
  /** What the rider is to the club. */
  standing: UserClubRole | null | undefined;
}

/** The way into a club. Its page changes by itself once the server has let the rider in. */
export function JoinSection({ club, standing }: JoinSectionProps) {
  const { join, shownStatus } = useJoinClub(club, standing);
  const done = doneTexts[shownStatus];
  return (
    <Section>
      <PrimaryButton
        size="md"
        title={I18n.t(`client.clubs.clubScreen.${done ?? 'joinBtn'}`)}
        disabled={done !== undefined}
        onPress={join}
      />
    </Section>
  );
}

/** What there is nothing more to press for. */
const doneTexts: Partial<Record<ClubRoleStatus, 'disabledJoinedBtn' | 'pendingBtn'>> = {
  [ClubRoleStatus.member]: 'disabledJoinedBtn',
  [ClubRoleStatus.requestedJoin]: 'pendingBtn',
};

const Section = styled(View)({ alignItems: 'center', paddingVertical: spacing(0.5) });
