/*
 * Shows a club as a pressable row, with a small square picture beside its name and, if known, its
 * location. The picture has no dark overlay, as no text lies on it. An archived club is dimmed
 * twice: the whole row is made translucent, and its picture gets an overlay.
 */
import { View } from 'react-native';
import type { ClubSummary } from '@/model/records';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Title4 } from '@/shared/typography';
import { ClubBanner } from './ClubBanner';

interface MiniClubItemProps {
  club: ClubSummary;
  onPress: () => void;
}

/** A club in a compact list. */
export const MiniClubItem = ({ club, onPress }: MiniClubItemProps) => (
  <Item accessibilityRole="button" onPress={onPress} style={{ opacity: club.archived ? 0.6 : 1 }}>
    <ClubBanner
      source={{ uri: club.clubBanner }}
      width={AVATAR_SIZES.s}
      height={AVATAR_SIZES.s}
      overlayTransparency={club.archived ? 0.6 : 0}
      style={{ borderRadius: 2, marginHorizontal: spacing(1) }}
    />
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

const Item = styled(Touchable)({ flexDirection: 'row', alignItems: 'center', paddingVertical: spacing(0.5) });
/**
 * Takes the width that the picture leaves, so that long texts are cut off within the row.
 */
const Texts = styled(View)({ flex: 1 });
