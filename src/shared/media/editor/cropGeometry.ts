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
export function cropRectangle(place: Transform, picture: Size, frame: Size): NonNullable<ImageEdit['crop']> {
  const scale = place.scale * fillingScale(picture, frame);
  const part = (whole: number, framed: number, shift: number) => {
    const length = Math.min(whole, Math.round(framed / scale));
    const start = Math.round((whole - length) / 2 - shift / scale);
    return { start: Math.max(0, Math.min(start, whole - length)), length };
  };
  const across = part(picture.width, frame.width, place.x);
  const down = part(picture.height, frame.height, place.y);
  return { x: across.start, y: down.start, width: across.length, height: down.length };
}
