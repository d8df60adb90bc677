import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ClubRoleStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { PrimaryButton } from '@/shared/components/buttons';
import { colors } from '@/shared/theme/colors';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useJoinClub } from '../useJoinClub';

interface JoinButtonProps {
  club: ClubSummary;
  /** What the rider is to the club. */
  standing?: UserClubRole;
}

/** Makes the rider a member of a club, or says that they are one. */
export function JoinButton({ club, standing }: JoinButtonProps) {
  const { join, shownStatus } = useJoinClub(club, standing);
  if (shownStatus === ClubRoleStatus.banned) return null;

  const done = doneTexts[shownStatus];
  const title = I18n.t(`client.clubs.clubScreen.${done ?? (club.isPrivate ? 'requestBtn' : 'joinBtn')}`);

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
      disabled={done !== undefined}
      {...(done && onPicture)}
      onPress={press}
    />
  );
}

/** A state more than a button: the banner shines through. */
const onPicture = {
  viewStyles: { backgroundColor: withAlpha(colors.white, 25) },
  textStyles: { color: colors.white },
};

/** What there is nothing more to press for. */
const doneTexts: Partial<Record<ClubRoleStatus, 'disabledJoinedBtn' | 'pendingBtnLimited'>> = {
  [ClubRoleStatus.member]: 'disabledJoinedBtn',
  [ClubRoleStatus.moderator]: 'disabledJoinedBtn',
  [ClubRoleStatus.owner]: 'disabledJoinedBtn',
  [ClubRoleStatus.requestedJoin]: 'pendingBtnLimited',
};
