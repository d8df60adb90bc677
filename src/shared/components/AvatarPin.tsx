/*
 * Lays a round avatar over a pin drawing, with the avatar's size and offsets all derived from the
 * one `width`, so the two scale together.
 */
import { View } from 'react-native';
import type { Profile } from '@/model/records';
import { Picture } from '@/platform/Picture';
import { getCurrentUserAvatar } from '@/shared/profile/avatarUrls';
import { Avatar } from './Avatar';

const pin = require('../../../assets/avatar-pin.svg');

/** The rider's picture in the head of a map pin. */
export function AvatarPin({ profile, width }: { profile: Profile; width: number }) {
  // A width of 56 gives an avatar of 38, placed 2 from the top and 8.8 from the left.
  const avatarSize = (width * 19) / 28;
  return (
    <View style={{ width, height: width }}>
      <Picture source={pin} style={{ width, height: width }} contentFit="contain" />
      <Avatar
        source={{ uri: getCurrentUserAvatar(profile) }}
        style={{
          position: 'absolute',
          top: width / 28,
          left: (width * 11) / 70,
          width: avatarSize,
          height: avatarSize,
          borderRadius: avatarSize / 2,
        }}
      />
    </View>
  );
}
