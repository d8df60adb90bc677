import type { ImagePickerAsset, ImagePickerOptions, VideoExportPreset } from 'expo-image-picker';
import { Platform } from 'react-native';
import { PlatformFailure } from './failure';
import { fitPicture } from './fitPicture';
import { hasGpsMetadata } from './hasGpsMetadata';
import { editImage, type ImageFile } from './imageEditor';
import { withCameraNote } from './interruptedCamera';
import { lazyLoad } from './lazyLoad';
import type { Size } from './panZoomGeometry';
import { readPickedFile } from './readPickedFile';
import { removeVideoMetadata } from './removeVideoMetadata';
import { listPickedFiles } from './temporaryFiles';

export interface PickOptions {
  readonly kind?: 'image' | 'video';
  /** The most files that the rider may choose; 1 by default. */
  readonly limit?: number;
  /**
   * The aspect ratio of the picture. The rider chooses the part if the system has a cropper for it; otherwise
   * the middle is kept.
   */
  readonly crop?: 'free' | Size;
  /** The picture will be shown as a circle. Android's cropper then shows one; the file stays rectangular. */
  readonly isRound?: boolean;
  /** The largest width and height of a picture, in pixels. */
  readonly maxSize?: number;
  /**
   * The preset with which iOS compresses a video, as named by `expo-image-picker`. Not compressed by default.
   */
  readonly compression?: string;
}

export interface PickedMedia extends ImageFile {
  /** A video's duration in milliseconds, if known. */
  readonly duration?: number;
  /** The file's original name, if known. In browsers the path doesn't contain it. */
  readonly name?: string;
}

const loadPicker = lazyLoad(() => import('expo-image-picker'));

/**
 * Formats that every phone and browser can show, and that may be animated or transparent. All others become JPEGs.
 * JPEGs are converted, too, since those of cameras contain where they were taken.
 */
const KEPT_FORMATS = ['image/png', 'image/gif', 'image/webp'];

/**
 * Lets the rider choose pictures or videos. Resolves with an empty list when the rider cancels. Rejects when
 * a picture can't be read, because its file is empty or of another kind; if other pictures are fine, with a
 * `PartlyPickedError` that contains them. Videos are not checked.
 */
export const mediaPicker = {
  async openLibrary(options: PickOptions = {}): Promise<PickedMedia[]> {
    const { launchImageLibraryAsync, VideoExportPreset } = await loadPicker();
    const earlierFiles = listPickedFiles();
    const result = await launchImageLibraryAsync(toPickerOptions(options, VideoExportPreset)).catch(
      async (error) => {
        const picked = await readCopiedFiles(earlierFiles, options);
        throw picked.length > 0 ? new PartlyPickedError(picked, error) : error;
      },
    );
    return prepareAssets(result, options);
  },

  /**
   * Rejects with a `PlatformFailure` "refused" when the application may not use the camera. `findInterruptedCamera`
   * knows the purpose if the application ends meanwhile.
   */
  async openCamera(options: Omit<PickOptions, 'limit'> = {}, purpose?: unknown): Promise<PickedMedia[]> {
    const { launchCameraAsync, requestCameraPermissionsAsync, VideoExportPreset } = await loadPicker();
    const refusal = new PlatformFailure('refused', 'The application may not use the camera.');
    if (!(await requestCameraPermissionsAsync()).granted) throw refusal;
    const open = () => launchCameraAsync(toPickerOptions(options, VideoExportPreset));
    const result = await withCameraNote(purpose, open).catch((error) => {
      // Up to Android 9 the package also asks for the storage permission, which the camera needs there.
      throw error.code === 'ERR_USER_REJECTED_PERMISSIONS' ? refusal : error;
    });
    return prepareAssets(result, options);
  },

  /** For what `findInterruptedCamera` has found. */
  async readFile(path: string, options: PickOptions = {}): Promise<PickedMedia[]> {
    return prepareAssets({ assets: [await readPickedFile(path, options.kind ?? 'image')] }, options);
  },
};

function toPickerOptions(
  { kind = 'image', limit = 1, crop, isRound, compression }: PickOptions,
  presets: Partial<Record<string, VideoExportPreset | string>>,
): ImagePickerOptions {
  const preset = compression && presets[compression];
  const shape = typeof crop === 'object' ? crop : undefined;
  // The cropper of iOS only makes squares.
  const hasCropper = Platform.OS === 'android' || (shape !== undefined && shape.width === shape.height);
  return {
    mediaTypes: kind === 'video' ? 'videos' : 'images',
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    allowsEditing: kind === 'image' && limit === 1 && crop !== undefined && hasCropper,
    ...(shape && { aspect: [shape.width, shape.height] }),
    ...(isRound && { shape: 'oval' }),
    ...(kind === 'video' && typeof preset === 'number' && { videoExportPreset: preset }),
    // Otherwise videos that are only in iCloud can't be chosen.
    shouldDownloadFromNetwork: true,
  };
}

async function prepareAssets(
  { assets }: { assets: ImagePickerAsset[] | null },
  { kind = 'image', limit = 1, crop, maxSize }: PickOptions,
): Promise<PickedMedia[]> {
  const picked: PickedMedia[] = [];
  let failure: unknown;
  // One at a time: several large pictures might not fit into memory.
  for (const asset of assets?.slice(0, limit) ?? []) {
    const media = toPickedMedia(asset);
    try {
      picked.push(
        kind === 'image'
          ? await preparePicture(media, { crop, maxSize })
          : { ...media, path: await removeVideoMetadata(media.path) },
      );
    } catch (error) {
      failure = error;
    }
  }
  if (failure) throw picked.length ? new PartlyPickedError(picked, failure) : failure;
  return picked;
}

/**
 * When the package can't get one of several pictures, such as one in iCloud without a connection, it fails for all. By
 * then it has copied the pictures before that one: this reads them.
 */
async function readCopiedFiles(
  earlierFiles: readonly string[],
  options: PickOptions,
): Promise<readonly PickedMedia[]> {
  if ((options.limit ?? 1) === 1) return [];
  const paths = listPickedFiles().filter((path) => !earlierFiles.includes(path));
  const picked: PickedMedia[] = [];
  // One at a time, like the picked ones. The last one may be incomplete.
  for (const path of paths) picked.push(...(await mediaPicker.readFile(path, options).catch(() => [])));
  return picked;
}

/** Some of the pictures can't be used. `picked` contains those that can. */
export class PartlyPickedError extends Error {
  constructor(
    readonly picked: readonly PickedMedia[],
    cause: unknown,
  ) {
    super('Not all pictures can be used.', { cause });
  }
}

/** Crops, scales and converts a picture as needed. Afterwards it doesn't contain where it was taken. */
async function preparePicture(picture: PickedMedia, { crop, maxSize }: PickOptions): Promise<PickedMedia> {
  // Unreadable files don't cause an error: phones and browsers report a size of 0 or less.
  if (!(picture.width > 0 && picture.height > 0)) throw new Error('The picture cannot be read.');
  const fitting = fitPicture(picture, { maxSize, shape: typeof crop === 'object' ? crop : undefined });
  const staysAsIs = !fitting && KEPT_FORMATS.includes(picture.mime) && !(await hasGpsMetadata(picture.path));
  if (staysAsIs) return picture;
  return editImage(picture, fitting ?? {});
}

function toPickedMedia({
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
    // The package reports seconds in browsers and milliseconds on phones.
    ...(duration && { duration: Platform.OS === 'web' ? duration * 1000 : duration }),
    ...(fileName && { name: fileName }),
  };
}
