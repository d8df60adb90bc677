import { File, Paths } from 'expo-file-system';
import { removeVideoMetadata } from './removeVideoMetadata';

const toBytes = (text: string): number[] => Array.from(text, (letter) => letter.charCodeAt(0));
const toText = (bytes: Uint8Array): string => Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
const number = (value: number): number[] => [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);
const box = (type: string, ...parts: readonly number[][]): number[] => {
  const content = parts.flat();
  return [...number(8 + content.length), ...toBytes(type), ...content];
};
const longBox = (type: string, content: number[]): number[] => [
  ...number(1),
  ...toBytes(type),
  ...number(0),
  ...number(16 + content.length),
  ...content,
];

const PLACE = '+46.5290+010.4530/';
const track = (handler: string, places: readonly number[], ...others: readonly number[][]): number[] => {
  const chunks = [number(0), number(places.length), ...places.map(number)];
  const handlerBox = box('hdlr', number(0), number(0), toBytes(handler));
  return box(
    'trak',
    box('tkhd', toBytes('turned')),
    box('mdia', handlerBox, box('minf', box('stbl', box('stsd', toBytes('codec')), box('stco', ...chunks)))),
    ...others,
  );
};

/** Pictures and positions take turns. */
const content = `view one${PLACE}view two${PLACE}`;
const placesIn = (start: number) => [start, start + 26];

const inBoxes = [
  box('udta', box('©xyz', toBytes(PLACE)), box('loci', toBytes(PLACE))),
  box('meta', box('keys', toBytes('com.apple.quicktime.location.ISO6709')), box('ilst', toBytes(PLACE))),
];

async function remove(bytes: readonly number[]): Promise<string> {
  const file = new File(Paths.cache, 'video');
  file.write(new Uint8Array(bytes));
  expect(await removeVideoMetadata(file.uri)).toBe(file.uri);
  return toText(await file.bytes());
}

test.each([
  [
    'an iPhone, with its header at the end',
    [
      ...box('ftyp', toBytes('qt  ')),
      ...longBox('mdat', toBytes(content)),
      ...box(
        'moov',
        box('mvhd'),
        track('vide', placesIn(28), ...inBoxes),
        track('meta', [36, 62]),
        ...inBoxes,
      ),
    ],
  ],
  [
    'an action camera, which adds data of its own at the end',
    [
      ...box('ftyp', toBytes('isom')),
      ...box('mdat', toBytes(content)),
      ...box('uuid', toBytes(PLACE)),
      ...box(
        'moov',
        box('mvhd'),
        track('text', [28, 54]),
        track('vide', placesIn(20)),
        box('gps ', toBytes(PLACE)),
      ),
      ...toBytes(`${PLACE}8db42d694ccc418790edff439fe026bf`),
    ],
  ],
])('a video of %s keeps its pictures, but not its position', async (_, video) => {
  const sent = await remove(video);
  expect(sent).toHaveLength(video.length);
  expect(sent).not.toContain('46.52');
  expect(sent).not.toContain('ISO6709');
  // Nothing has moved.
  const before = toText(new Uint8Array(video));
  for (const part of ['ftyp', 'view one', 'view two', 'mvhd', 'turned', 'vide', 'codec', 'stco'])
    expect(sent.indexOf(part)).toBe(before.indexOf(part));
});

test('a video of another kind stays as it is', async () => {
  const video = [...toBytes('RIFF'), ...toBytes('\x00\x01\x02\x03AVI LIST'), ...toBytes(content)];
  expect(await remove(video)).toBe(toText(new Uint8Array(video)));
});
