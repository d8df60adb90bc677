import { type ReactNode, useState } from 'react';
import shortId from '@/api/shortId';
import { UploadTypes } from '@/model/entities';
import type { LocalMedia, MediaDetails } from '@/model/records';
import type { Size } from '@/platform/panZoomGeometry';
import { CropPage } from './CropPage';
import type { PreviewItem } from './previewItems';

interface Props {
  item: PreviewItem;
  /** The size of the cropped picture, in pixels. */
  pickerOptions: Size;
  onCropSuccess: (file: LocalMedia) => void;
  /** Renders the control that starts cropping. */
  children: (crop: { cropImage: () => void }) => ReactNode;
}

/** Crops a picked picture. Cropping again starts from the original, so that nothing is lost. */
export function CropImage({ item, pickerOptions, onCropSuccess, children }: Props) {
  const [lastCrop, setLastCrop] = useState<{ key: string; source: PreviewItem }>();
  // Unless the cropped picture was replaced by another one.
  const source = lastCrop?.key === item.key ? lastCrop.source : item;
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
          setLastCrop({ key, source });
          onCropSuccess({
            ...picture,
            exif: { ...source.meta.exif },
            key,
            type: UploadTypes.image,
            // What the rider has decided still applies.
            ...({ sort, caption, featured } satisfies Record<keyof MediaDetails, unknown>),
          });
        }}
      />
    </>
  );
}
