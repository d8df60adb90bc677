import { readFileSync } from 'node:fs';
import { File, Paths } from 'expo-file-system';
import { readPickedFile } from './readPickedFile';

const video = readFileSync('assets/intro.mp4');
/** The matrix of a video that was recorded with the phone upright. */
const upright = Buffer.from(video);
const matrix = video.indexOf('tkhd') + 44;
upright.writeInt32BE(0, matrix);
upright.writeInt32BE(65_536, matrix + 4);

test.each([
  ['a video', video, { width: 720, height: 1280 }],
  ['a video that the camera has stored turned', upright, { width: 1280, height: 720 }],
  ['a file of another kind', Buffer.from('no video at all'), { width: 0, height: 0 }],
])('tells the size of %s', async (_, bytes, size) => {
  const file = new File(Paths.cache, 'video.mp4');
  file.write(new Uint8Array(bytes));
  expect(await readPickedFile(file.uri, 'video')).toMatchObject({ ...size, fileSize: bytes.length });
});
