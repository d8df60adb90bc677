import type { AccountTypeKeys } from '@/model/community';
import { useAccountAvatarStyle } from '@/shared/profile/accountTypes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { CacheImage, type CacheImageProps } from './CacheImage';
import { ImageWithFallback } from './ImageWithFallback';

export const AVATAR_SIZES = { xs: 26, s: 54, m: 80, l: 88 };

interface AvatarSizeProps {
  /** "s" by default. */
  size?: keyof typeof AVATAR_SIZES;
}

export interface AvatarProps extends Omit<CacheImageProps, 'source'>, AvatarSizeProps {
  source?: { readonly uri?: string };
  /** The rider's account types: some may have a style of their own. */
  accountTypes?: readonly AccountTypeKeys[];
}

/** A round picture of a rider, a club or the like. Shows a helmet when there is no picture or it fails to load. */
export function Avatar({ source, accountTypes, style, ...props }: AvatarProps) {
  const accountStyle = useAccountAvatarStyle(accountTypes);
  return (
    <ImageWithFallback
      {...props}
      source={source}
      Image={StyledAvatar}
      Fallback={DefaultAvatarIcon}
      style={[accountStyle, style]}
    />
  );
}

export const StyledAvatar = styled(CacheImage)<AvatarSizeProps>((theme, { size = 's' }) => ({
  width: AVATAR_SIZES[size],
  height: AVATAR_SIZES[size],
  borderRadius: AVATAR_SIZES[size] / 2,
  alignSelf: 'center',
  // Visible until the picture has loaded.
  backgroundColor: withAlpha(theme.border, '70'),
}));

export const DefaultAvatarIcon = (props: Omit<CacheImageProps, 'source'> & AvatarSizeProps) => (
  <StyledAvatar {...props} source={require('../../../assets/brumo-avatar.svg')} />
);
