import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { useNavigateToProfile } from './useNavigateToProfile';

interface ProfileLinkProps {
  profileId: string;
  /** For who can't see what the link holds, such as a picture. */
  username?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Makes what it holds open a rider's profile. */
export const ProfileLink = ({ profileId, username, style, children }: ProfileLinkProps) => (
  <Touchable
    accessibilityRole="link"
    accessibilityLabel={username}
    hitSlop={HIT_SLOP}
    onPress={useNavigateToProfile(profileId)}
    style={style}
  >
    {children}
  </Touchable>
);

/** A name alone is lower than a thumb. */
const HIT_SLOP = { top: 8, bottom: 8 };
