/*
 * Draws up to `avatarLimit` small avatars in a row, each partly over the one before, and a label
 * after them. Every avatar sits in a padded ring with the theme's deep background colour, which
 * separates it from its neighbour. Without riders only the label is left.
 */
import { View } from 'react-native';
import type { Liker } from '@/model/records';
import { RiderAvatar } from '@/shared/components/avatars';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

interface StackedAvatarsProps {
  profileRefs?: readonly Pick<Liker, '_id' | 'profilePhotoUrl'>[];
  /** Defaults to 5. */
  avatarLimit?: number;
  label?: string;
}

/** Overlapping avatars of a few riders. */
export function StackedAvatars({ profileRefs = [], avatarLimit = 5, label }: StackedAvatarsProps) {
  const { deepBackground } = useTheme();
  // `index && -OVERLAP` gives the first ring a margin of 0 and the later ones -15, that is 12 + 2
  // × 1.5.
  return (
    <Line>
      {profileRefs.slice(0, avatarLimit).map((profile, index) => (
        <Ring key={profile._id} style={{ backgroundColor: deepBackground, marginLeft: index && -OVERLAP }}>
          <RiderAvatar profile={profile} size="xs" />
        </Ring>
      ))}
      <Body mb={0} style={{ marginLeft: spacing(1) }}>
        {label}
      </Body>
    </Line>
  );
}

/** The width of the gap around each picture. */
const GAP = 1.5;
/** The pictures cover each other by 12 points. */
const OVERLAP = 12 + 2 * GAP;
const Line = styled(View)({ flexDirection: 'row', alignItems: 'center' });
/**
 * The radius only has to exceed half of the ring's size to make it round.
 */
const Ring = styled(View)({ padding: GAP, borderRadius: 99 });
