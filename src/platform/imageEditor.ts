import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

/** In pixels. */
export interface Dimensions {
  readonly width: number;
  readonly height: number;
}

export interface ImageEdit {
  /** The part to keep; all of the picture when absent. */
  readonly crop?: Dimensions & { readonly x: number; readonly y: number };
  /** What that part is scaled to. */
  readonly scaleTo?: Dimensions;
}

export interface LocalImage extends Dimensions {
  readonly path: string;
  readonly mime: string;
  /** In bytes. */
  readonly size: number;
}

/** Low enough for a quick upload, high enough that nobody sees it on a phone. */
const QUALITY = 0.85;

/** Makes a cropped and scaled JPEG of a local picture, which itself stays as it is. */
export async function editImage(path: string, { crop, scaleTo }: ImageEdit): Promise<LocalImage> {
  const editing = ImageManipulator.manipulate(path);
  if (crop) editing.crop({ originX: crop.x, originY: crop.y, width: crop.width, height: crop.height });
  if (scaleTo) editing.resize({ ...scaleTo });
  const picture = await editing.renderAsync();
  const { uri, width, height } = await picture.saveAsync({ compress: QUALITY, format: SaveFormat.JPEG });
  // Both hold a whole picture in memory, which would otherwise be freed at some later time.
  editing.release();
  picture.release();
  return { path: uri, mime: 'image/jpeg', width, height, size: new File(uri).size };
}
