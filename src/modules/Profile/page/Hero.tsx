import { useNavigation } from '@react-navigation/native';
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
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { DAY } from '@/shared/utilities/numbers';
import { HeroButton } from './HeroButton';
import { ProfileV2FollowButton } from './ProfileV2FollowButton';

/** The rider's avatar. On another rider's profile, there are buttons beside it. */
export function Hero({ profileId }: { profileId: string }) {
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const formatDate = useFormatDate();
  const { username, createdAt, lastSeen } = profile;
  /** Whether this is another rider's profile, and it is loaded. */
  const isOtherRider = !ownedByMe && !profile.initial;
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
              {(color) => <Icon name={IconNames.chatbox} size={50} color={color} />}
            </HeroButton>
            {createdAt ? <Caption>{memberSince(formatDate(createdAt, 'PP'))}</Caption> : null}
          </>
        )}
      </Side>
    </HeroContainer>
  );
}

const MONTH = 30 * DAY;

function formatLastSeen(time: number): string {
  const now = Date.now();
  // After a long absence, the exact time is not shown.
  const distance =
    time > now - MONTH
      ? I18n.formatDistanceDateStrict(time, now, { addSuffix: true })
      : I18n.t('client.profileV2.hero.overOneMonth');
  return `${I18n.t('client.profileV2.hero.lastSeen')}\n${distance}`;
}

const memberSince = (date: string): string =>
  `${I18n.t('client.profileV2.hero.memberSince1')}\n${I18n.t('client.profileV2.hero.memberSince2', { date })}`;

/** Both sides have the same height, also when there is no text below the button. */
const Side = styled(View)({ flex: 1, minHeight: 106, alignItems: 'center', gap: spacing(0.5) });
const Caption = styled(BodySmall)((theme) => ({
  marginBottom: 0,
  textAlign: 'center',
  color: theme.textLowContrast,
}));
