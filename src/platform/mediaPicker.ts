import type { ImagePickerAsset, ImagePickerOptions, VideoExportPreset } from 'expo-image-picker';
import { Platform } from 'react-native';
import { PlatformFailure } from './failure';
import { fitPicture } from './fitPicture';
import { type Dimensions, editImage, type LocalImage } from './imageEditor';
import { lazyLoad } from './lazyLoad';

export interface PickOptions {
  readonly kind?: 'image' | 'video';
  /** How many files the rider may choose; one unless said otherwise. */
  readonly limit?: number;
  /** The shape that a picture gets. The rider chooses the part where the system has a cropper for the shape. */
  readonly crop?: 'free' | Dimensions;
  /** The picture will be shown as a disc. Android's cropper draws one; the file keeps its corners. */
  readonly isRound?: boolean;
  /** The largest width and height of a picture, in pixels. */
  readonly maxSize?: number;
  /** How iOS packs a video, by the name that the picker's package has for it; as it is unless said otherwise. */
  readonly compression?: string;
}

export interface PickedMedia extends LocalImage {
  /** Of a video, in milliseconds, where the device tells it. */
  readonly duration?: number;
  /** What the rider calls the file, where the device tells it. The path of a browser's file says nothing. */
  readonly name?: string;
}

const loadPicker = lazyLoad(() => import('expo-image-picker'));

/** What every phone and browser shows. Many phones take pictures of a kind that others cannot read. */
const COMMON_KINDS = ['image/jpeg', 'image/png', 'image/gif', 'image/webp'];

/**
 * Lets the rider choose pictures or videos. Who changes their mind has chosen nothing: an empty list. Rejects when one of
 * the files is none: an empty one, or one whose name only ends like a picture's. With a `PartlyPicked` if there are others.
 */
export const mediaPicker = {
  async openLibrary(options: PickOptions = {}): Promise<PickedMedia[]> {
    const { launchImageLibraryAsync, VideoExportPreset } = await loadPicker();
    return finish(await launchImageLibraryAsync(toSystem(options, VideoExportPreset)), options);
  },

  /** Rejects with a `PlatformFailure` "refused" when the application may not use the camera. */
  async openCamera(options: Omit<PickOptions, 'limit'> = {}): Promise<PickedMedia[]> {
    const { launchCameraAsync, requestCameraPermissionsAsync, VideoExportPreset } = await loadPicker();
    const refusal = new PlatformFailure('refused', 'The application may not use the camera.');
    if (!(await requestCameraPermissionsAsync()).granted) throw refusal;
    const result = await launchCameraAsync(toSystem(options, VideoExportPreset)).catch((error) => {
      // Up to Android 9 the camera also needs the storage, for which the package asks by itself.
      throw error.code === 'ERR_USER_REJECTED_PERMISSIONS' ? refusal : error;
    });
    return finish(result, options);
  },
};

function toSystem(
  { kind = 'image', limit = 1, crop, isRound, compression }: PickOptions,
  presets: Partial<Record<string, VideoExportPreset | string>>,
): ImagePickerOptions {
  const preset = compression && presets[compression];
  const shape = typeof crop === 'object' ? crop : undefined;
  // The cropper of iOS knows squares only.
  const hasCropper = Platform.OS === 'android' || (shape !== undefined && shape.width === shape.height);
  return {
    mediaTypes: kind === 'video' ? 'videos' : 'images',
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    allowsEditing: kind === 'image' && limit === 1 && crop !== undefined && hasCropper,
    ...(shape && { aspect: [shape.width, shape.height] }),
    ...(isRound && { shape: 'oval' }),
    ...(kind === 'video' && typeof preset === 'number' && { videoExportPreset: preset }),
    // Otherwise a video that lies in the rider's iCloud cannot be chosen.
    shouldDownloadFromNetwork: true,
  };
}

async function finish(
  { assets }: { assets: ImagePickerAsset[] | null },
  { kind = 'image', limit = 1, crop, maxSize }: PickOptions,
): Promise<PickedMedia[]> {
  const picked: PickedMedia[] = [];
  let failure: unknown;
  // One after the other: several large pictures at once may take more memory than a phone has.
  for (const asset of assets?.slice(0, limit) ?? []) {
    const media = read(asset);
    // None of them alone says so: not every device tells them.
    if (kind === 'video' && !media.width && !(media.size && media.duration))
      throw new Error('The video cannot be read.');
    try {
      picked.push(kind === 'image' ? await prepare(media, { crop, maxSize }) : media);
    } catch (error) {
      failure = error;
    }
  }
  if (failure) throw picked.length ? new PartlyPicked(picked, failure) : failure;
  return picked;
}

/** Some of the pictures cannot be used. The others can. */
export class PartlyPicked extends Error {
  constructor(
    readonly others: readonly PickedMedia[],
    cause: unknown,
  ) {
    super('Not all pictures can be used.', { cause });
  }
}

/** Brings a picture into the shape and the size that were asked for, and into a kind that everybody can see. */
async function prepare(picture: PickedMedia, { crop, maxSize }: PickOptions): Promise<PickedMedia> {
  // Neither phones nor browsers fail here: they find a file of no size, or less.
  if (!(picture.width > 0 && picture.height > 0)) throw new Error('The picture cannot be read.');
  const fitting = fitPicture(picture, { maxSize, shape: typeof crop === 'object' ? crop : undefined });
  if (!fitting && COMMON_KINDS.includes(picture.mime)) return picture;
  return editImage(picture.path, fitting ?? {});
}

function read({
  uri,
  fileName,
  mimeType,
  type,
  width,
  height,
  fileSize,
  duration,
}: ImagePickerAsset): PickedMedia {
  return {
    path: uri,
    mime: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'),
    width,
    height,
    size: fileSize ?? 0,
    // The package counts in seconds in browsers only.
    ...(duration && { duration: Platform.OS === 'web' ? duration * 1000 : duration }),
    ...(fileName && { name: fileName }),
  };
}
