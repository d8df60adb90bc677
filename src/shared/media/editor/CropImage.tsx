import { type ReactNode, useState } from 'react';
import shortId from '@/api/shortId';
import { UploadTypes } from '@/model/entities';
import type { LocalMedia } from '@/model/records';
import type { Size } from '@/platform/panZoomGeometry';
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

/** Crops a picked picture. The next crop begins with the same one again, so that nothing is lost by trying. */
export function CropImage({ item, pickerOptions, onCropSuccess, children }: Props) {
  const [last, setLast] = useState<{ key: string; source: PreviewItem }>();
  // Another picture may have come in the place of the crop.
  const source = last?.key === item.key ? last.source : item;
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
          const key = shortId();
          setLast({ key, source });
          onCropSuccess({
            ...picture,
            exif: { ...source.meta.exif },
            sort,
            key,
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
