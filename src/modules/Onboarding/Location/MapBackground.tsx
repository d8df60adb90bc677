import { ImageBackground } from 'expo-image';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Profile } from '@/model/records';
import { AvatarPin } from '@/shared/components/AvatarPin';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface MapBackgroundProps {
  profile: Profile;
  pinWidth: number;
  /** Texts below the pin. */
  children: ReactNode;
}

/** The rider's pin on a map, above the texts of a page. */
export function MapBackground({ profile, pinWidth, children }: MapBackgroundProps) {
  return (
    <Picture source={require('../../../../assets/onboarding/map.webp')}>
      <Pin>
        <AvatarPin profile={profile} width={pinWidth} />
      </Pin>
      <Texts>{children}</Texts>
    </Picture>
  );
}

const Picture = styled(ImageBackground)({ flex: 1, justifyContent: 'space-between' });
const Pin = styled(View)({ alignItems: 'center', paddingTop: spacing(4) });
const Texts = styled(View)({
  paddingTop: spacing(2),
  paddingBottom: spacing(4),
  paddingHorizontal: spacing(2),
});
