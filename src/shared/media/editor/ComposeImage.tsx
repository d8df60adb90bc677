import { IconNames } from '@/model/drawings';
import { UploadTypes } from '@/model/entities';
import type { PickOptions } from '@/platform/mediaPicker';
import type { Size } from '@/platform/panZoomGeometry';
import { ImagePicker } from '../ImagePicker';
import { toLocalMedia } from '../localMedia';
import { EditableImage } from './EditableImage';
import { AddMedia, GalleryToggle, PickerWrap, useMediaSize } from './editorParts';
import type { MediaEditing } from './mediaEditing';
import type { PreviewItem } from './previewItems';

interface Props extends MediaEditing {
  item?: PreviewItem;
  shape?: Size;
  pickerOptions?: Omit<PickOptions, 'kind'>;
  handleMediaPreviewError: (message: string) => void;
}

/** The editor of a single picture. With a `shape`, the picture is shown and cropped in it. */
export function ComposeImage({ item, shape, pickerOptions, handleMediaPreviewError, ...editing }: Props) {
  const { addMedia, setMediaLoading, onGalleryToggle } = editing;
  // Square until its size is known.
  const { width = 1, height = 1 } = shape ?? item?.meta ?? {};
  const size = useMediaSize({ width, height });
  if (!item)
    return (
      <PickerWrap>
        <ImagePicker
          imagePickerOptions={{ limit: 1, ...pickerOptions }}
          setMediaLoading={setMediaLoading}
          imageSetter={(pictures) => addMedia(toLocalMedia(pictures, UploadTypes.image))}
        >
          {({ onPress }) => <AddMedia icon={IconNames.Image} onPress={onPress} />}
        </ImagePicker>
      </PickerWrap>
    );

  return (
    <EditableImage
      item={item}
      size={size}
      cropTo={shape}
      swapMedia={editing.swapMedia}
      removeMediaItem={editing.removeMediaItem}
      onLoad={() => setMediaLoading(false)}
      onImageError={(message) => {
        handleMediaPreviewError(message);
        setMediaLoading(false);
      }}
      controls={onGalleryToggle && <GalleryToggle active={false} onPress={() => onGalleryToggle(true)} />}
    />
  );
}
