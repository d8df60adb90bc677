import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { styled } from '@/shared/theme/styled';

const defaultAvatar = require('../../../assets/brumo-avatar.svg');

export const AVATAR_SIZES = { xs: 26, s: 54, m: 80, l: 88 };

export interface AvatarProps extends Omit<ImageProps, 'source'> {
  source?: { uri?: string };
  /** "s" without one. */
  size?: keyof typeof AVATAR_SIZES;
}

/** A round picture of a rider, or of what is shown like one. Without a picture that loads it is a helmet. */
export function Avatar({ source, ...props }: AvatarProps) {
  const [failed, setFailed] = useState<string>();
  const uri = source?.uri === failed ? undefined : source?.uri;
  return <Round {...props} source={uri ? { uri } : defaultAvatar} onError={() => setFailed(uri)} />;
}

const Round = styled(Image)<Pick<AvatarProps, 'size'>>((_, { size = 's' }) => ({
  width: AVATAR_SIZES[size],
  height: AVATAR_SIZES[size],
  borderRadius: AVATAR_SIZES[size] / 2,
  alignSelf: 'center',
}));
