import { useNavigation } from '@react-navigation/native';
import type { Liker } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { Line } from '@/shared/components/lines';
import { TertiaryNavItem } from '@/shared/components/TertiaryNavItem';
import { quantify } from '@/shared/utilities/names';
import { StackedAvatars } from './StackedAvatars';

interface StackedLikeAvatarsProps {
  /** The latest riders who like the post. */
  profileRefs: readonly Liker[];
  count?: number;
  postId: string;
}

/** The number of likes and the latest riders, with a link to all of them. */
export function StackedLikeAvatars({ profileRefs, count = 0, postId }: StackedLikeAvatarsProps) {
  const { navigate } = useNavigation();
  const likes = Math.max(count, profileRefs.length);
  if (likes === 0) return null;
  return (
    <>
      <TertiaryNavItem onPress={() => navigate(SignedInRoutes.Likes, { postId })}>
        <StackedAvatars profileRefs={profileRefs} label={quantify('Like', likes)} />
      </TertiaryNavItem>
      <Line />
    </>
  );
}
