import type { editImage as EditImage } from './imageEditor';

const QUALITY = 0.85;

export const editImage: typeof EditImage = async ({ path }, { crop, scaleTo }) => {
  const picture = await createImageBitmap(await (await fetch(path)).blob());
  const part = crop ?? { x: 0, y: 0, width: picture.width, height: picture.height };
  const { width, height } = scaleTo ?? part;

  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no room for another picture.');
  // JPEGs have no transparency: without a background, transparent parts would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, width, height);
  picture.close();

  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
  if (!file) throw new Error('The browser could not store the picture.');
  return { path: URL.createObjectURL(file), mime: file.type, width, height, size: file.size };
};
