/*
 * Shows up to three numbers of a profile side by side in columns of equal width. `Stats` reads
 * them and decides which can be pressed, and `Stat` draws one or nothing if the number isn't
 * known. Followers and following open their lists; the years have no screen to open.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { fitText } from '@/platform/fitText';
import { TouchArea } from '@/shared/components/touchAreas';
import { StatValue, Subtitle } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The number of followers and of followed riders, and the years of riding. */
export function Stats({ profileId }: { profileId: string }) {
  const { followersCount, followingCount, yearsRiding } = useProfile(profileId).profile;
  const navigation = useNavigation();
  return (
    <Row>
      <Stat
        name="followers"
        value={followersCount}
        onPress={() => navigation.navigate(SignedInRoutes.Followers, { profileId })}
      />
      <Stat
        name="following"
        value={followingCount}
        onPress={() => navigation.navigate(SignedInRoutes.Followings, { profileId })}
      />
      <Stat name="yearsRiding" value={yearsRiding} />
    </Row>
  );
}

interface StatProps {
  name: 'followers' | 'following' | 'yearsRiding';
  value: number | null | undefined;
  onPress?: () => void;
}

function Stat({ name, value, onPress }: StatProps) {
  // Hides `null`, `undefined` and fractions, but not 0, which is a valid count. The remaining
  // columns share the row: without years of riding, each of the other two takes half.
  if (!Number.isInteger(value)) return null;
  const content = (
    <>
      <StatValue maxFontSizeMultiplier={LARGE_TEXT_LIMIT}>{value}</StatValue>
      <Subtitle {...fitText} textTransform="uppercase" align="center" mb={0} style={{ maxWidth: '100%' }}>
        {I18n.t(`client.profileV2.stats.${name}`)}
      </Subtitle>
    </>
  );
  // Without `onPress` this is a plain view, so screen readers don't announce a button that does
  // nothing.
  return onPress ? (
    <StatButton accessibilityRole="button" onPress={onPress}>
      {content}
    </StatButton>
  ) : (
    <View style={statStyle}>{content}</View>
  );
}

const Row = styled(View)({ flexDirection: 'row', gap: spacing(1), marginHorizontal: spacing(1) });
/**
 * Shared by the button and the plain view, so that both kinds of column line up.
 */
const statStyle = { flex: 1, alignItems: 'center', paddingVertical: spacing(1.5) } as const;
const StatButton = styled(TouchArea)(statStyle);
