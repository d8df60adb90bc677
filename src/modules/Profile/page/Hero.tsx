import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { getUserAvatar } from '@/shared/profile/avatarUrls';
import { ProfileAvatar } from '@/shared/profile/ProfileAvatar';
import { ProfileV2FollowButton } from '@/shared/profile/ProfileV2FollowButton';
import { HeroContainer } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, Label } from '@/shared/typography';

/** The rider's picture, and beside that of another one what leads to them. */
export function Hero({ profileId }: { profileId: string }) {
  const { profile, ownedByMe } = useProfile(profileId);
  const navigation = useNavigation();
  const { username, createdAt, lastSeen } = profile;
  return (
    <HeroContainer>
      <Side>
        {!ownedByMe && (
          <>
            <ProfileV2FollowButton profileId={profileId} username={username} />
            {lastSeen ? (
              <Fact title={I18n.t('client.profileV2.hero.lastSeen')}>{sinceSeen(lastSeen)}</Fact>
            ) : null}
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
        {!ownedByMe && (
          <>
            <ChatButton
              onPress={() =>
                navigation.navigate(SignedInRoutes.Conversation, {
                  receiverId: profileId,
                  userName: username,
                })
              }
            />
            {createdAt ? (
              <Fact title={I18n.t('client.profileV2.hero.memberSince1')}>
                {I18n.t('client.profileV2.hero.memberSince2', {
                  date: I18n.formatDate(new Date(createdAt), 'PP'),
                })}
              </Fact>
            ) : null}
          </>
        )}
      </Side>
    </HeroContainer>
  );
}

const MONTH_MS = 2_592_000_000;

/** Who was away for long need not be told how long. */
const sinceSeen = (time: number): string =>
  time > Date.now() - MONTH_MS
    ? I18n.formatDistanceDateStrict(time, Date.now(), { addSuffix: true })
    : I18n.t('client.profileV2.hero.overOneMonth');

function ChatButton({ onPress }: { onPress: () => void }) {
  const { textHighContrast } = useTheme();
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={{ alignItems: 'center' }}>
      <Icon name={IconNames.chatbox} size={50} color={textHighContrast} />
      <Label mb={0} textTransform="uppercase" style={{ marginTop: -8 }}>
        {I18n.t('client.profileV2.buttons.chat')}
      </Label>
    </Touchable>
  );
}

const Fact = ({ title, children }: { title: string; children: ReactNode }) => (
  <BodySmall align="center" mb={0}>
    {`${title}\n${children}`}
  </BodySmall>
);

const Side = styled(View)({ flex: 1, alignItems: 'center', gap: spacing(1) });
