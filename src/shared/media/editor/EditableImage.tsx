import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import type { Size } from '@/platform/panZoomGeometry';
import { styled } from '@/shared/theme/styled';
import { CropImage } from './CropImage';
import { CropMedia, MEDIA_RADIUS, MediaControls, RemoveMedia } from './editorParts';
import { LocalImage } from './LocalImage';
import type { MediaEditing } from './mediaEditing';
import type { PreviewItem } from './previewItems';

interface Props extends Pick<MediaEditing, 'swapMedia' | 'removeMediaItem'> {
  item: PreviewItem;
  /** Tells it from the others of a gallery, for who can't see them. */
  name?: string;
  size: Size;
  /** What it can be cropped to, in pixels; as the configuration has it without one. */
  cropTo?: Size;
  onLoad: () => void;
  onImageError: (message: string) => void;
  errorMessage?: string;
  /** What else can be done with the picture. */
  controls?: ReactNode;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** A picture with its buttons. */
export function EditableImage({
  item,
  name,
  size,
  cropTo,
  swapMedia,
  removeMediaItem,
  controls,
  children,
  ...image
}: Props) {
  const { POST_IMAGE_CROPPER_WIDTH: width, POST_IMAGE_CROPPER_HEIGHT: height } = useConfig();
  const isPicked = item.isLocal && Boolean(item.uri);
  return (
    <CropImage
      item={item}
      pickerOptions={cropTo ?? { width, height }}
      onCropSuccess={(file) => swapMedia(item, file)}
    >
      {({ cropImage }) => (
        <ImageWrap style={size}>
          <LocalImage {...image} item={item} style={size} contentFit="cover" />
          {children}
          {(isPicked || !item.isNonEditable) && (
            <MediaControls>
              {!item.isNonEditable && <RemoveMedia name={name} onPress={() => removeMediaItem(item)} />}
              {isPicked && <CropMedia name={name} onPress={cropImage} />}
              {controls}
            </MediaControls>
          )}
        </ImageWrap>
      )}
    </CropImage>
  );
}

const ImageWrap = styled(View)((theme) => ({
  borderRadius: MEDIA_RADIUS,
  overflow: 'hidden',
  backgroundColor: theme.deepBackground,
}));
