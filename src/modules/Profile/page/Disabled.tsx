import { ThemedBackground } from '@/shared/components/themedContainers';
import { getAvatarUrl } from '@/shared/profile/avatarUrls';
import { ProfileAvatar } from '@/shared/profile/ProfileAvatar';
import { Box, HeroContainer } from '@/shared/profile/profileParts';
import { BodyLarge } from '@/shared/typography';
import { Cover } from './Cover';

/** Why a rider's page is closed. Who was blocked by the rider doesn't learn of it: the rider seems not to be there. */
export enum DisabledReason {
  BLOCKED_BY_ME = "You've blocked this user. You can unblock them from your profile settings",
  DELETED = 'Profile has been deleted',
  NOT_FOUND = 'Profile not found',
}

interface DisabledProps {
  reason: DisabledReason;
  profileId: string;
}

/** Stands in place of a profile that can't be shown. */
export const Disabled = ({ reason, profileId }: DisabledProps) => (
  <ThemedBackground>
    <Cover />
    <HeroContainer>
      {/* The face of a rider who can't be found would tell of the block. */}
      <ProfileAvatar
        source={{ uri: reason === DisabledReason.BLOCKED_BY_ME ? getAvatarUrl(profileId) : undefined }}
      />
    </HeroContainer>
    <Box>
      <BodyLarge align="center">{reason}</BodyLarge>
    </Box>
  </ThemedBackground>
);
