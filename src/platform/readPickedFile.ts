import { File } from 'expo-file-system';
import type { ImagePickerAsset } from 'expo-image-picker';
import { importImage } from './imageEditor';
import { findBoxes, readMp4, toView } from './mp4Boxes';
import { openFile } from './randomAccessFile';

/** Describes a file in the picker's folder as the picker itself would. */
export async function readPickedFile(path: string, kind: 'image' | 'video'): Promise<ImagePickerAsset> {
  if (kind === 'video')
    return {
      uri: path,
      type: kind,
      mimeType: 'video/mp4',
      fileSize: new File(path).size,
      ...(await measureVideo(path)),
    };
  const { path: uri, mime: mimeType, size: fileSize, width, height } = await importImage(path);
  return { uri, type: kind, mimeType, fileSize, width, height };
}

/** The size in which a video is shown; 0 × 0 if it can't be read. */
async function measureVideo(path: string): Promise<{ width: number; height: number }> {
  const file = await openFile(path);
  try {
    const headers = findBoxes(await readMp4(file), 'moov', 'trak', 'tkhd');
    // The last fields of a track's header are a matrix of nine numbers, the width and the height.
    const ends = await Promise.all(headers.map(({ end }) => file.read(end - 44, 44)));
    const sizes = ends.map(toView).map((view) => {
      const [width, height] = [view.getUint16(36), view.getUint16(40)];
      const isTurned = view.getInt32(0) === 0;
      return isTurned ? { width: height, height: width } : { width, height };
    });
    // Tracks with sound have no size.
    return sizes.find(({ width }) => width > 0) ?? { width: 0, height: 0 };
  } finally {
    file.close();
  }
}
