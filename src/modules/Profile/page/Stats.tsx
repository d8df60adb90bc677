import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { TouchArea } from '@/shared/components/touchAreas';
import { StatValue, Subtitle } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** How many riders follow this one, how many they follow, and for how long they have been riding. */
export function Stats({ profileId }: { profileId: string }) {
  const { profile } = useProfile(profileId);
  const navigation = useNavigation();
  return (
    <Row>
      <Stat
        name="followers"
        value={profile.followersCount}
        onPress={() => navigation.navigate(SignedInRoutes.Followers, { profileId })}
      />
      <Stat
        name="following"
        value={profile.followingCount}
        onPress={() => navigation.navigate(SignedInRoutes.Followings, { profileId })}
      />
      <Stat name="yearsRiding" value={profile.yearsRiding} />
    </Row>
  );
}

interface StatProps {
  name: 'followers' | 'following' | 'yearsRiding';
  value: number | null | undefined;
  onPress?: () => void;
}

function Stat({ name, value, onPress }: StatProps) {
  if (!Number.isInteger(value)) return null;
  const content = (
    <>
      <StatValue>{value}</StatValue>
      <Subtitle textTransform="uppercase" align="center" mb={0}>
        {I18n.t(`client.profileV2.stats.${name}`)}
      </Subtitle>
    </>
  );
  return onPress ? (
    <Place accessibilityRole="button" onPress={onPress}>
      {content}
    </Place>
  ) : (
    <View style={middle}>{content}</View>
  );
}

const middle = { flex: 1, alignItems: 'center', justifyContent: 'center' } as const;
const Place = styled(TouchArea)(middle);
const Row = styled(View)({ flexDirection: 'row', marginHorizontal: spacing(1) });
