import { clamp } from '@/platform/clamp';
import type { ImageEdit } from '@/platform/fitPicture';
import type { Size, Transform } from '@/platform/panZoomGeometry';

/** The scale, in points per pixel, at which the picture just fills the frame. */
const fillingScale = (picture: Size, frame: Size) =>
  Math.max(frame.width / picture.width, frame.height / picture.height);

/** The picture's size on the screen before the rider zooms. */
export function fillingSize(picture: Size, frame: Size): Size {
  const scale = fillingScale(picture, frame);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** The part of the picture inside the frame, in pixels. */
export function cropRectangle(
  transform: Transform,
  picture: Size,
  frame: Size,
): NonNullable<ImageEdit['crop']> {
  const scale = transform.scale * fillingScale(picture, frame);
  const cropAxis = (pictureLength: number, frameLength: number, shift: number) => {
    const length = Math.min(pictureLength, Math.round(frameLength / scale));
    const start = Math.round((pictureLength - length) / 2 - shift / scale);
    return { start: clamp(start, 0, pictureLength - length), length };
  };
  const horizontal = cropAxis(picture.width, frame.width, transform.x);
  const vertical = cropAxis(picture.height, frame.height, transform.y);
  return { x: horizontal.start, y: vertical.start, width: horizontal.length, height: vertical.length };
}
