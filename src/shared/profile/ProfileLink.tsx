import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { useNavigateToProfile } from './useNavigateToProfile';

interface ProfileLinkProps {
  profileId: string;
  /** For screen readers, if the link contains no text. */
  username?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Opens a rider's profile when its children are pressed. */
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

/** Enlarges the touch target: a single name is too small. */
const HIT_SLOP = { top: 8, bottom: 8 };
