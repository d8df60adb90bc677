import type { Point, Size } from './panZoomGeometry';

/** In pixels. */
export interface ImageEdit {
  /** The part to keep; all of the picture when absent. */
  readonly crop?: Point & Size;
  /** What that part is scaled to. */
  readonly scaleTo?: Size;
}

interface PictureFrame {
  /** The largest width and height. Smaller pictures are never enlarged. */
  readonly maxSize?: number;
  /** The picture is cropped around its middle to this aspect ratio, and scaled down to this size. */
  readonly shape?: Size;
}

/** How to bring a picture into a frame, or `null` when it fits as it is. */
export function fitPicture(picture: Size, { maxSize, shape = picture }: PictureFrame): ImageEdit | null {
  const zoom = Math.min(picture.width / shape.width, picture.height / shape.height);
  const width = Math.round(shape.width * zoom);
  const height = Math.round(shape.height * zoom);
  const isWhole = width === picture.width && height === picture.height;

  const scale = Math.min(1, 1 / zoom, maxSize ? maxSize / Math.max(width, height) : 1);
  if (isWhole && scale === 1) return null;

  const x = Math.floor((picture.width - width) / 2);
  const y = Math.floor((picture.height - height) / 2);
  return {
    ...(!isWhole && { crop: { x, y, width, height } }),
    ...(scale < 1 && { scaleTo: { width: Math.round(width * scale), height: Math.round(height * scale) } }),
  };
}

/** Converts a crop for a copy of the picture in another size. Never reaches beyond the copy. */
export function scaleCrop(
  crop: NonNullable<ImageEdit['crop']>,
  picture: Size,
  copy: Size,
): NonNullable<ImageEdit['crop']> {
  const scale = copy.width / picture.width;
  const width = Math.min(Math.round(crop.width * scale), copy.width);
  const height = Math.min(Math.round(crop.height * scale), copy.height);
  return {
    x: Math.min(Math.round(crop.x * scale), copy.width - width),
    y: Math.min(Math.round(crop.y * scale), copy.height - height),
    width,
    height,
  };
}
