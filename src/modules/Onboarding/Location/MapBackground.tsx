import { ImageBackground } from 'expo-image';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Profile } from '@/model/records';
import { AvatarPin } from '@/shared/components/AvatarPin';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { ScrollingContent } from '../ScrollingContent';

interface MapBackgroundProps {
  profile: Profile;
  pinWidth: number;
  /** The space above the pin. */
  pinTop: number;
  /** Texts below the pin. */
  children: ReactNode;
}

/** The rider's pin on a map, above the texts of a page. */
export function MapBackground({ profile, pinWidth, pinTop, children }: MapBackgroundProps) {
  return (
    <ScrollingContent>
      <Picture source={require('../../../../assets/onboarding/map.webp')}>
        <Pin style={{ paddingTop: pinTop }}>
          <AvatarPin profile={profile} width={pinWidth} />
        </Pin>
        <Texts>{children}</Texts>
      </Picture>
    </ScrollingContent>
  );
}

const Picture = styled(ImageBackground)({ flexGrow: 1, justifyContent: 'space-between' });
const Pin = styled(View)({ alignItems: 'center' });
const Texts = styled(View)({ paddingVertical: spacing(5), paddingHorizontal: spacing(2) });
