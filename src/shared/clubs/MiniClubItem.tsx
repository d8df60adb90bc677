import { Image } from 'expo-image';
import { View } from 'react-native';
import type { Club } from '@/model/records';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Title4 } from '@/shared/typography';

const defaultBanner = require('../../../assets/default-banner.webp');

/** What lists know of a club. */
export type ClubSummary = Pick<Club, '_id' | 'name'> &
  Partial<Pick<Club, 'clubBanner' | 'location' | 'archived'>>;

interface MiniClubItemProps {
  club: ClubSummary;
  onPress: () => void;
}

/** A club in a list that has little room. */
export const MiniClubItem = ({ club, onPress }: MiniClubItemProps) => (
  <Item accessibilityRole="button" onPress={onPress} isFaint={club.archived}>
    <Banner source={club.clubBanner ? { uri: club.clubBanner } : defaultBanner} />
    <Texts>
      <Title4 numberOfLines={1} style={{ lineHeight: 26 }}>
        {club.name}
      </Title4>
      {club.location?.humanized ? (
        <BodySmall numberOfLines={1} mb={0}>
          {club.location.humanized}
        </BodySmall>
      ) : null}
    </Texts>
  </Item>
);

const Item = styled(Touchable)<{ isFaint?: boolean }>((_, { isFaint }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  paddingHorizontal: spacing(2),
  opacity: isFaint ? 0.5 : 1,
}));
const Banner = styled(Image)({ width: AVATAR_SIZES.s, height: AVATAR_SIZES.s, borderRadius: 8 });
const Texts = styled(View)({ flex: 1 });
