import { useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { PanZoom } from '@/platform/PanZoom';
import { CacheImage } from '@/shared/components/CacheImage';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { BareModal } from '@/shared/modals/BareModal';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface LightboxProps {
  url: string;
  visible: boolean;
  /** The size of the tapped picture, used until its own size is known. */
  imageWidth: number;
  imageHeight: number;
  /** Describes the picture for screen readers. */
  label?: string;
  toggleLightbox: () => void;
}

/** A picture in full screen, which can be zoomed. A tap, a swipe down or Back closes it. */
export function Lightbox({ visible, label, toggleLightbox, ...picture }: LightboxProps) {
  const text = label || I18n.t('client.components.media.picture');
  return (
    <BareModal isOpen={visible} shape="page" label={text} onClose={toggleLightbox}>
      <Page key={picture.url} {...picture} label={text} toggleLightbox={toggleLightbox} />
    </BareModal>
  );
}

function Page({ url, imageWidth, imageHeight, label, toggleLightbox }: Omit<LightboxProps, 'visible'>) {
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const [size, setSize] = useState({ width: imageWidth, height: imageHeight });
  const [isLoading, setLoading] = useState(true);
  const scale = Math.min(width / size.width, height / size.height);
  const content = { width: size.width * scale, height: size.height * scale };
  return (
    <Screen>
      {isLoading && <ActivityIndicator color={colors.white} size="large" style={StyleSheet.absoluteFill} />}
      <PanZoom
        content={content}
        visible={{ width, height }}
        onTap={toggleLightbox}
        onSwipeDown={toggleLightbox}
      >
        <CacheImage
          source={{ uri: url }}
          contentFit="contain"
          accessibilityLabel={label}
          style={content}
          onLoad={(loaded) => {
            setSize(loaded);
            setLoading(false);
          }}
          onError={() => setLoading(false)}
          fallback={
            <Fallback style={content}>
              <Icon name={IconNames.Image} size={72} color={colors.blue2} />
            </Fallback>
          }
        />
      </PanZoom>
      <Close
        accessibilityRole="button"
        accessibilityLabel={I18n.t('client.components.composeButton.close')}
        style={{ top: top + spacing(1) }}
        onPress={toggleLightbox}
      />
    </Screen>
  );
}

const Fallback = styled(View)({ alignItems: 'center', justifyContent: 'center' });
const Screen = styled(View)({
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  backgroundColor: colors.black,
});
/** Only for screen readers and keyboards: it has no content, and a tap on it is like any other tap. */
const Close = styled(IconTouchArea)({ position: 'absolute', right: spacing(1) });
