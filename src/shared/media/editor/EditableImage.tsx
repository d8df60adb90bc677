import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import type { Size } from '@/platform/panZoomGeometry';
import { styled } from '@/shared/theme/styled';
import { IconBarOverlay } from '../mediaParts';
import { CropImage } from './CropImage';
import { CropMedia, RemoveMedia } from './editorParts';
import { LocalImage } from './LocalImage';
import type { MediaEditing } from './mediaEditing';
import type { PreviewItem } from './previewItems';

interface Props extends Pick<MediaEditing, 'swapMedia' | 'removeMediaItem'> {
  item: PreviewItem;
  /** Identifies the picture in its gallery for screen readers. */
  name?: string;
  size: Size;
  /** The size of the cropped picture, in pixels; by default the configured one. */
  cropTo?: Size;
  onLoad: () => void;
  onImageError: (message: string) => void;
  errorMessage?: string;
  /** Further buttons. */
  controls?: ReactNode;
  /** Shown between the picture and its buttons. */
  cover?: ReactNode;
  /** Shown on top of all. */
  children?: ReactNode;
}

/** A picture with the buttons that edit it. */
export function EditableImage({
  item,
  name,
  size,
  cropTo,
  swapMedia,
  removeMediaItem,
  controls,
  cover,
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
          {cover}
          {(isPicked || !item.isNonEditable) && (
            <IconBarOverlay>
              {!item.isNonEditable && <RemoveMedia name={name} onPress={() => removeMediaItem(item)} />}
              {isPicked && <CropMedia name={name} onPress={cropImage} />}
              {controls}
            </IconBarOverlay>
          )}
          {children}
        </ImageWrap>
      )}
    </CropImage>
  );
}

const ImageWrap = styled(View)((theme) => ({ overflow: 'hidden', backgroundColor: theme.deepBackground }));
