import { type ReactNode, useState } from 'react';
import shortId from '@/api/shortId';
import { UploadTypes } from '@/model/entities';
import type { LocalMedia } from '@/model/records';
import type { Size } from '@/platform/panZoomRoom';
import { CropPage } from './CropPage';
import type { PreviewItem } from './previewItems';

interface Props {
  item: PreviewItem;
  /** What the picture is cropped to, in pixels. */
  pickerOptions: Size;
  onCropSuccess: (file: LocalMedia) => void;
  /** Draws what begins a crop. */
  children: (crop: { cropImage: () => void }) => ReactNode;
}

/** Crops a picked picture: each time the one that was there first, so that nothing is lost by trying. */
export function CropImage({ item, pickerOptions, onCropSuccess, children }: Props) {
  const [source] = useState(item);
  const [isCropping, setCropping] = useState(false);
  return (
    <>
      {children({ cropImage: () => setCropping(true) })}
      <CropPage
        isOpen={isCropping}
        picture={{ uri: source.uri, width: source.meta.width ?? 0, height: source.meta.height ?? 0 }}
        shape={pickerOptions}
        onClose={() => setCropping(false)}
        onCrop={(picture) => {
          setCropping(false);
          const { sort, caption, featured } = item;
          onCropSuccess({
            ...picture,
            exif: { ...source.meta.exif },
            sort,
            key: shortId(),
            type: UploadTypes.image,
            // What was said of the picture is still true.
            ...(caption && { caption }),
            ...(featured && { featured }),
          });
        }}
      />
    </>
  );
}
