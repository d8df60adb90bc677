import { File } from 'expo-file-system';
import { Image } from 'expo-image';
import { ImageManipulator, type ImageManipulatorContext, SaveFormat } from 'expo-image-manipulator';
import { type ImageEdit, scaleCrop } from './fitPicture';
import type { Size } from './panZoomGeometry';

/** A picture's file. The size is that of the upright picture: cameras may store it turned. */
interface LocalPicture extends Size {
  readonly path: string;
}

export interface ImageFile extends LocalPicture {
  readonly mime: string;
  /** In bytes. */
  readonly size: number;
}

/** Low enough for a quick upload, high enough that nobody sees it on a phone. */
const QUALITY = 0.85;

/** Pictures with more pixels may not fit into a phone's memory at full size. */
const LARGE_PIXELS = 24_000_000;

/** The largest width and height of an imported picture: more than any screen shows. */
const MAX_IMPORTED_SIZE = 4_000;

/** Makes a cropped and scaled JPEG of a local picture, which itself stays as it is. */
export async function editImage(picture: LocalPicture, { crop, scaleTo }: ImageEdit): Promise<ImageFile> {
  const scale = scaleTo ? scaleTo.width / (crop ?? picture).width : 1;
  const isLarge = picture.width * picture.height > LARGE_PIXELS;
  const source = isLarge && scale < 1 ? await loadReduced(picture, scale) : picture.path;
  const loading = ImageManipulator.manipulate(source);
  const loaded = await loading.renderAsync();

  const editing = ImageManipulator.manipulate(loaded);
  if (crop) {
    const { x, y, width, height } = scaleCrop(crop, picture, loaded);
    editing.crop({ originX: x, originY: y, width, height });
  }
  if (scaleTo) editing.resize({ ...scaleTo });
  const image = await save(editing);
  // Each holds a whole picture in memory, which would otherwise be freed at some later time.
  for (const resource of [loading, loaded]) resource.release();
  if (typeof source === 'object') source.release();
  return image;
}

/** Makes a JPEG of a picture whose size is not known. */
export async function importImage(path: string): Promise<ImageFile> {
  const source = await Image.loadAsync(path, { maxWidth: MAX_IMPORTED_SIZE, maxHeight: MAX_IMPORTED_SIZE });
  const image = await save(ImageManipulator.manipulate(source));
  source.release();
  return image;
}

async function save(editing: ImageManipulatorContext): Promise<ImageFile> {
  const edited = await editing.renderAsync();
  const { uri, width, height } = await edited.saveAsync({ compress: QUALITY, format: SaveFormat.JPEG });
  for (const resource of [editing, edited]) resource.release();
  return { path: uri, mime: 'image/jpeg', width, height, size: new File(uri).size };
}

const loadReduced = ({ path, width, height }: LocalPicture, scale: number) =>
  Image.loadAsync(path, { maxWidth: Math.ceil(width * scale), maxHeight: Math.ceil(height * scale) });
