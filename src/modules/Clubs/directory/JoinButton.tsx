import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ClubRoleStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { PrimaryButton } from '@/shared/components/buttons';
import { useJoinClub } from '../useJoinClub';

interface JoinButtonProps {
  club: ClubSummary;
  /** The rider's role, ban or invitation in the club. */
  userClubRole?: UserClubRole;
}

/** The join button on a club's row. It is disabled when the rider is a member or has asked to join. */
export function JoinButton({ club, userClubRole }: JoinButtonProps) {
  const { join, shownStatus } = useJoinClub(club, userClubRole);
  if (shownStatus === ClubRoleStatus.banned) return null;

  const disabledText = disabledTexts[shownStatus];
  const title = I18n.t(
    `client.clubs.clubScreen.${disabledText ?? (club.isPrivate ? 'requestBtn' : 'joinBtn')}`,
  );

  function press() {
    void join();
    Analytics.logEvent(Prefixes.SEARCH)
      .conversion()
      .sendWithParameters({ actionType: 'join', actionValue: club._id }, { applyContext: true });
  }

  return (
    <PrimaryButton
      size="sm"
      width={80}
      title={title}
      accessibilityLabel={`${title}: ${club.name}`}
      disabled={disabledText !== undefined}
      onPress={press}
    />
  );
}

/** The texts of the disabled button. */
const disabledTexts: Partial<Record<ClubRoleStatus, 'disabledJoinedBtn' | 'pendingBtnLimited'>> = {
  [ClubRoleStatus.member]: 'disabledJoinedBtn',
  [ClubRoleStatus.moderator]: 'disabledJoinedBtn',
  [ClubRoleStatus.owner]: 'disabledJoinedBtn',
  [ClubRoleStatus.requestedJoin]: 'pendingBtnLimited',
};
