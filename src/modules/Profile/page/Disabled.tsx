import { ThemedBackground } from '@/shared/components/themedContainers';
import { getAvatarUrl } from '@/shared/profile/avatarUrls';
import { ProfileAvatar } from '@/shared/profile/ProfileAvatar';
import { Box, HeroContainer } from '@/shared/profile/profileParts';
import { Body } from '@/shared/typography';
import { Cover } from './Cover';

/**
 * Why a profile can't be opened. A rider whom the owner has blocked gets `NOT_FOUND`, so that they don't learn of the
 * block.
 */
export enum DisabledReason {
  BLOCKED_BY_ME = "You've blocked this user. You can unblock them from your profile settings",
  DELETED = 'Profile has been deleted',
  NOT_FOUND = 'Profile not found',
}

interface DisabledProps {
  reason: DisabledReason;
  profileId: string;
}

/** Shown in place of a profile that can't be opened. */
export const Disabled = ({ reason, profileId }: DisabledProps) => (
  <ThemedBackground>
    <Cover />
    <HeroContainer>
      {/* For `NOT_FOUND` there is no avatar: it would reveal the block. */}
      <ProfileAvatar
        source={{ uri: reason === DisabledReason.BLOCKED_BY_ME ? getAvatarUrl(profileId) : undefined }}
      />
    </HeroContainer>
    <Box>
      <Body align="center">{reason}</Body>
    </Box>
  </ThemedBackground>
);
