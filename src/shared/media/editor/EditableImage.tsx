import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { styled } from '@/shared/theme/styled';
import { IconBarOverlay } from '../mediaParts';
import { CropImage } from './CropImage';
import { CropMedia, RemoveMedia } from './editorParts';
import { LocalImage } from './LocalImage';
import type { MediaEditing } from './MediaPreview';
import type { PreviewItem } from './previewItems';

interface Props extends Pick<MediaEditing, 'swapMedia' | 'removeMediaItem'> {
  item: PreviewItem;
  size: { readonly width: number; readonly height: number };
  onLoad: () => void;
  onImageError: (message: string) => void;
  errorMessage?: string;
  /** What else can be done with the picture. */
  controls?: ReactNode;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** A picture with its buttons at the right edge. */
export function EditableImage({
  item,
  size,
  swapMedia,
  removeMediaItem,
  controls,
  children,
  ...image
}: Props) {
  const { POST_IMAGE_CROPPER_WIDTH: width, POST_IMAGE_CROPPER_HEIGHT: height } = useConfig();
  const isPicked = item.isLocal && Boolean(item.uri);
  return (
    <CropImage item={item} pickerOptions={{ width, height }} onCropSuccess={(file) => swapMedia(item, file)}>
      {({ cropImage }) => (
        <ImageWrap style={size}>
          <LocalImage {...image} item={item} style={size} contentFit="cover" />
          {children}
          {(isPicked || !item.isNonEditable) && (
            <IconBarOverlay>
              {!item.isNonEditable && <RemoveMedia onPress={() => removeMediaItem(item)} />}
              {isPicked && <CropMedia onPress={cropImage} />}
              {controls}
            </IconBarOverlay>
          )}
        </ImageWrap>
      )}
    </CropImage>
  );
}

const ImageWrap = styled(View)({ alignSelf: 'center', alignItems: 'center', justifyContent: 'center' });
