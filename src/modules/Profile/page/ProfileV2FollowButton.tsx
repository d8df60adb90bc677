import { View } from 'react-native';
import { PathIcon } from '@/shared/icons/PathIcon';
import { ScreenName, useFollowButton } from '@/shared/profile/useFollowButton';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withName } from '@/shared/utilities/names';
import { HeroButton } from './HeroButton';

interface ProfileV2FollowButtonProps {
  profileId: string;
  username: string;
}

/** Follows or unfollows the rider whose profile it is on. */
export function ProfileV2FollowButton({ profileId, username }: ProfileV2FollowButtonProps) {
  const { title, press } = useFollowButton(profileId, ScreenName.PROFILE);
  const { textHighContrast } = useTheme();
  return (
    <HeroButton title={title} accessibilityLabel={withName(title, username)} onPress={press}>
      {/* Faces the avatar. */}
      <View style={{ transform: [{ scaleX: -1 }] }}>
        <PathIcon path={riders} size={50} margin={6} color={textHighContrast} />
      </View>
    </HeroButton>
  );
}

/** One behind the other: the same whether the rider is followed or not. */
const riders =
  'M16 17V19H2V17S2 13 9 13 16 17 16 17M12.5 7.5A3.5 3.5 0 1 0 9 11A3.5 3.5 0 0 0 12.5 7.5M15.94 13A5.32 5.32 0 0 1 18 17V19H22V17S22 13.37 15.94 13M15 4A3.39 3.39 0 0 0 13.07 4.59A5 5 0 0 1 13.07 10.41A3.39 3.39 0 0 0 15 11A3.5 3.5 0 0 0 15 4Z';
