import type { AccountTypeKeys } from '@/model/community';
import { useAccountAvatarStyle } from '@/shared/profile/accountTypes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { CacheImage, type CacheImageProps } from './CacheImage';
import { ImageWithFallback } from './ImageWithFallback';

export const AVATAR_SIZES = { xs: 26, s: 54, m: 80, l: 88 };

interface AvatarLook {
  /** "s" without one. */
  size?: keyof typeof AVATAR_SIZES;
}

export interface AvatarProps extends Omit<CacheImageProps, 'source'>, AvatarLook {
  source?: { readonly uri?: string };
  /** Of the rider: some types may have a look of their own. */
  accountTypes?: readonly AccountTypeKeys[];
}

/** A round picture of a rider, or of what is shown like one. Without a picture that loads it is a helmet. */
export function Avatar({ source, accountTypes, style, ...props }: AvatarProps) {
  const look = useAccountAvatarStyle(accountTypes);
  return (
    <ImageWithFallback
      {...props}
      source={source}
      Image={StyledAvatar}
      Fallback={DefaultAvatarIcon}
      style={[look, style]}
    />
  );
}

export const StyledAvatar = styled(CacheImage)<AvatarLook>((theme, { size = 's' }) => ({
  width: AVATAR_SIZES[size],
  height: AVATAR_SIZES[size],
  borderRadius: AVATAR_SIZES[size] / 2,
  alignSelf: 'center',
  // Stands in the row until the picture is there.
  backgroundColor: withAlpha(theme.border, '70'),
}));

export const DefaultAvatarIcon = (props: Omit<CacheImageProps, 'source'> & AvatarLook) => (
  <StyledAvatar {...props} source={require('../../../assets/brumo-avatar.svg')} />
);
