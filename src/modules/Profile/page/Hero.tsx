/*
 * Lays out the top of a profile in three columns, with the avatar in the middle. On another
 * rider's loaded profile, the left column has the follow button and when the rider was last seen,
 * and the right one has the chat button and the date of joining. On the user's own profile, or
 * before loading, both columns stay empty but keep their place, so the avatar doesn't move. A
 * press on the avatar opens the bio.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { Icon } from '@/shared/icons/Icon';
import { getUserAvatar } from '@/shared/profile/avatarUrls';
import { ProfileAvatar } from '@/shared/profile/ProfileAvatar';
import { HeroContainer } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { DAY } from '@/shared/utilities/numbers';
import { useWindowBreadth } from '@/shared/utilities/window';
import { HeroButton } from './HeroButton';
import { ProfileV2FollowButton } from './ProfileV2FollowButton';

/** The rider's avatar. On another rider's profile, there are buttons beside it. */
export function Hero({ profileId }: { profileId: string }) {
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const formatDate = useFormatDate();
  const { textDefault } = useTheme();
  // `createdAt` and `lastSeen` may be missing. Their captions are then left out, while the buttons
  // stay.
  const { username, createdAt, lastSeen } = profile;
  /** Whether this is another rider's profile, and it is loaded. */
  const isOtherRider = !ownedByMe && !profile.initial;
  // Used as the visible title and again within the spoken label, where the rider's name is added
  // to it.
  const chat = I18n.t('client.profileV2.buttons.chat');
  return (
    <HeroContainer>
      <Side>
        {isOtherRider && (
          <>
            <ProfileV2FollowButton profileId={profileId} username={username} />
            {lastSeen ? <Caption>{formatLastSeen(lastSeen)}</Caption> : null}
          </>
        )}
      </Side>
      <ProfileAvatar
        source={{ uri: getUserAvatar(profile) }}
        accountTypes={profile.accountTypes}
        label={I18n.t('client.profileV2.screenTitles.bio')}
        onPress={() => navigation.navigate(SignedInRoutes.Bio, { profileId })}
      />
      <Side>
        {isOtherRider && (
          <>
            <HeroButton
              title={chat}
              accessibilityLabel={withName(chat, username)}
              onPress={() =>
                navigation.navigate(SignedInRoutes.Conversation, {
                  receiverId: profileId,
                  userName: username,
                })
              }
            >
              <Icon name={IconNames.chatbox} size={50} color={textDefault} />
            </HeroButton>
            {createdAt ? <Caption>{memberSince(formatDate(createdAt, 'PP'))}</Caption> : null}
          </>
        )}
      </Side>
    </HeroContainer>
  );
}

/**
 * Thirty days, not a calendar month.
 */
const MONTH = 30 * DAY;

/**
 * Somebody seen 3 days ago gets a relative time, and somebody seen 45 days ago gets the fixed
 * text. The comparison is strict, so exactly 30 days ago already gets the fixed text.
 */
function formatLastSeen(time: number): string {
  // Read once, so that the comparison and the distance refer to the same moment.
  const now = Date.now();
  // After a long absence, the exact time is not shown.
  const distance =
    time > now - MONTH
      ? I18n.formatDistanceDateStrict(time, now, { addSuffix: true })
      : I18n.t('client.profileV2.hero.overOneMonth');
  // The line break puts the heading and the time on two lines, as in `memberSince` on the other
  // side.
  return `${I18n.t('client.profileV2.hero.lastSeen')}\n${distance}`;
}

/**
 * The text is split into two translations, one per line. The second one places the date, which
 * arrives already formatted.
 */
const memberSince = (date: string): string =>
  `${I18n.t('client.profileV2.hero.memberSince1')}\n${I18n.t('client.profileV2.hero.memberSince2', { date })}`;

/** Both sides have the same size, also when they are empty. */
const Side = ({ children }: { children: ReactNode }) => (
  <SideColumn style={{ width: useWindowBreadth() / 3 }}>{children}</SideColumn>
);
/**
 * In a window 360 wide, each side asks for 120 and leaves 120 for the avatar. If that isn't
 * enough, the sides give way. The button sits at the top and the caption at the bottom, and a
 * button without a caption stays at the top.
 */
const SideColumn = styled(View)({
  // Three thirds are wider than narrow windows, because the avatar has a fixed size.
  flexShrink: 1,
  minHeight: 124,
  alignItems: 'center',
  justifyContent: 'space-between',
});
const Caption = styled(BodySmall)({ marginBottom: 0, textAlign: 'center' });
