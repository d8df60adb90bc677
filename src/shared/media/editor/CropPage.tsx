import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { editImage, type ImageFile } from '@/platform/imageEditor';
import { PanZoom } from '@/platform/PanZoom';
import type { Size } from '@/platform/panZoomGeometry';
import { TextButton } from '@/shared/components/buttons';
import { CacheImage } from '@/shared/components/CacheImage';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useLatest } from '@/shared/hooks/useLatest';
import { BareModal } from '@/shared/modals/BareModal';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { cropRectangle, fillingSize } from './cropGeometry';

interface CropperProps {
  picture: Size & { readonly uri: string };
  /** The size of the cropped picture, in pixels. */
  shape: Size;
  onClose: () => void;
  onCrop: (picture: ImageFile) => void;
}

/** A full-screen cropper: the rider moves and zooms the picture behind a frame. */
export function CropPage({ isOpen, onCrop, ...cropper }: CropperProps & { isOpen: boolean }) {
  const isStillOpen = useLatest(isOpen);
  return (
    <BareModal
      shape="page"
      isOpen={isOpen}
      label={I18n.t('client.newsFeedTab.composeScreen.crop')}
      onClose={cropper.onClose}
    >
      <Cropper
        {...cropper}
        onCrop={(picture) => {
          // A large picture takes a while, and the rider may cancel meanwhile.
          if (isStillOpen.current) onCrop(picture);
        }}
      />
    </BareModal>
  );
}

function Cropper({ picture, shape, onClose, onCrop }: CropperProps) {
  const { IMAGE_CROPPER_MAX_DIMENSION } = useConfig();
  const insets = useSafeAreaInsets();
  const frame = useFrame(shape);
  /** The size after rotation: a camera may have stored the picture turned. */
  const [pixels, setPixels] = useState<Size>();
  const [transform, setTransform] = useState({ scale: 1, x: 0, y: 0 });

  const [finish, isBusy] = useAsyncTask(async () => {
    if (!pixels) return;
    const crop = cropRectangle(transform, pixels, frame);
    const scaleTo = fitWithin(IMAGE_CROPPER_MAX_DIMENSION, shape);
    onCrop(await editImage({ path: picture.uri, ...pixels }, { crop, scaleTo }));
  });

  const content = pixels ? fillingSize(pixels, frame) : frame;
  const texts = 'client.components.datePicker';
  return (
    <Page style={{ paddingTop: insets.top, paddingBottom: insets.bottom }}>
      <View style={styles.area}>
        <PanZoom content={content} visible={frame} onChange={setTransform}>
          <CacheImage
            source={picture}
            style={content}
            onLoad={(loaded) => {
              // Only the shape of what is drawn: phones may downscale a large picture.
              const { width, height } = picture;
              const isTurned = (loaded.width - loaded.height) * (width - height) < 0;
              setPixels(isTurned ? { width: height, height: width } : { width, height });
            }}
          />
        </PanZoom>
        <View style={styles.over}>
          <View style={frame}>
            <View style={styles.shade} />
            <Guidelines />
          </View>
        </View>
      </View>
      <Bar>
        <TextButton
          size="md"
          color={colors.white}
          title={I18n.t(`${texts}.iosModalCancel`)}
          onPress={onClose}
        />
        <TextButton
          size="md"
          color={colors.white}
          title={I18n.t(`${texts}.iosModalDone`)}
          disabled={!pixels || isBusy}
          onPress={finish}
        />
      </Bar>
    </Page>
  );
}

/** The largest frame of this shape that fits the screen. */
function useFrame(shape: Size): Size {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const height = window.height - insets.top - insets.bottom - BAR_HEIGHT;
  const scale = Math.min((window.width - MARGIN) / shape.width, (height - MARGIN) / shape.height);
  return { width: shape.width * scale, height: shape.height * scale };
}

function fitWithin(length: number, { width, height }: Size): Size {
  const scale = Math.min(1, length / Math.max(width, height));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

/** Lines that divide the frame into thirds. */
const Guidelines = () => (
  <View style={styles.frame}>
    <View
      style={[styles.thirds, { left: '33.3%', right: '33.3%', borderLeftWidth: 1, borderRightWidth: 1 }]}
    />
    <View
      style={[styles.thirds, { top: '33.3%', bottom: '33.3%', borderTopWidth: 1, borderBottomWidth: 1 }]}
    />
  </View>
);

const MARGIN = spacing(4);
const BAR_HEIGHT = spacing(8);
/** Larger than any screen. */
const SHADE = 2000;

const Page = styled(View)({ flex: 1, backgroundColor: colors.black });
const Bar = styled(View)({
  height: BAR_HEIGHT,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
});

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', ...centred },
  over: { ...StyleSheet.absoluteFill, ...centred, pointerEvents: 'none' },
  shade: {
    position: 'absolute',
    left: -SHADE,
    right: -SHADE,
    top: -SHADE,
    bottom: -SHADE,
    borderWidth: SHADE,
    borderColor: withAlpha(colors.black, 60),
  },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 1, borderColor: colors.white },
  thirds: { ...StyleSheet.absoluteFill, borderColor: withAlpha(colors.white, 50) },
});
