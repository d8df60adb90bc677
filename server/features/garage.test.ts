import { ActionTypes } from '../../src/model/commands';
import type { Bike, RiderProfile, SignedUrl } from '../../src/model/records';
import { type Phone, startTestServices, type TestServices } from '../testServices';
import { UPLOAD_TIMEOUT_MS } from './visibleMedia';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
beforeEach(async () => {
  brumo = await startTestServices();
  [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
});
afterEach(() => brumo.close());

const boxer = { year: '1994', make: 'Drossel', model: 'R 850', nickname: 'Gustav', legacy: false };
type Upload = SignedUrl['upload'];
const PHOTO = Buffer.from('a photo');

test('a bike with a photo is in the garage, and only its owner can change it', async () => {
  const { body } = await ada.request<{ uploadUrls: { url: string }[] }>('PUT v1/profiles/bikes/boxer', {
    ...boxer,
    images: [{ path: 'file://photo.jpg', mime: 'image/jpeg', contentType: 'image/jpeg', clientId: 'photo' }],
  });
  const upload = await fetch(body.uploadUrls[0]?.url ?? '', {
    method: 'PUT',
    body: PHOTO,
    headers: { 'Content-Type': 'application/octet' },
  });
  expect(upload.status).toBeLessThan(400);

  const bikes = async () => (await bob.request<RiderProfile>(`GET v2/profiles/${ada.id}`)).body.bikes;
  const [bike] = await bikes();
  expect(bike).toMatchObject({ clientId: 'boxer', make: 'Drossel', model: 'R 850', nickname: 'Gustav' });
  const photo = bike?.mediaGallery?.media[0];
  const picture = await fetch(photo?.url ?? '');
  expect(Buffer.from(await picture.arrayBuffer())).toEqual(PHOTO);

  const photoOf = { documentType: 'Bike', documentId: 'boxer', mediaKey: photo?.key };
  const attempts = [
    bob.request('PUT v1/profiles/bikes/boxer', boxer),
    bob.request('DELETE v1/profiles/bikes/boxer'),
    bob.command(ActionTypes.GARAGE_PRODUCT_UPDATE, { clientId: 'boxer', productType: 'Bike', payload: null }),
    bob.command(ActionTypes.GARAGE_PRODUCT_UPDATE, {
      clientId: 'gift',
      productType: 'Bike',
      turs: { owner: ada.id },
      payload: boxer,
    }),
    bob.command(ActionTypes.GALLERY_REMOVE_MEDIA, photoOf),
    bob.request('POST v2/gallery/Bike/boxer/uploads', { media: [{ key: 'moustache' }] }),
  ];
  for (const { status } of await Promise.all(attempts)) expect(status).toBe(403);
  expect(await bikes()).toEqual([bike]);

  expect((await ada.command(ActionTypes.GALLERY_REMOVE_MEDIA, photoOf)).status).toBe(204);
  expect((await bikes())[0]?.mediaGallery?.media).toEqual([]);
  expect((await ada.request('DELETE v1/profiles/bikes/boxer')).status).toBe(204);
  expect(await bikes()).toEqual([]);
});

test('modifications are listed with their bike and deleted with it', async () => {
  await ada.request('PUT v1/profiles/bikes/boxer', boxer);
  const mount = (phone: Phone, clientId: string, type: string) =>
    phone.command(ActionTypes.GARAGE_PRODUCT_UPDATE, {
      clientId,
      productType: 'Mod',
      turs: { parent: 'boxer', whichParent: 'Bike' },
      payload: { name: clientId, description: 'Loud', type },
    });
  expect((await mount(bob, 'pipe', 'upgrade')).status).toBe(404);
  expect((await mount(ada, 'horn', 'accessory')).status).toBe(204);
  expect((await mount(ada, 'cams', 'upgrade')).status).toBe(204);

  const upgrades = async () =>
    (await bob.request(`GET v2/garages/${ada.id}/Mod/Inventory?turs.parent=boxer&type=upgrade`)).body;
  expect(await upgrades()).toMatchObject([{ clientId: 'cams', name: 'cams', type: 'upgrade' }]);
  await ada.request('DELETE v1/profiles/bikes/boxer');
  expect(await upgrades()).toEqual([]);

  // Another phone still has their forms open.
  const gone = 'This bike no longer exists';
  const late = [
    [await mount(ada, 'cams', 'upgrade'), 'This is no longer in your garage'],
    [await mount(ada, 'seat', 'upgrade'), gone],
    [await ada.request('PUT v1/profiles/bikes/boxer', boxer), gone],
    [
      await ada.command(ActionTypes.GALLERY_FEATURE_MEDIA, { documentType: 'Bike', documentId: 'boxer' }),
      gone,
    ],
  ] as const;
  for (const [response, message] of late) expect(response).toMatchObject({ status: 404, message });
  expect((await ada.request<RiderProfile>('GET v2/profiles')).body.bikes).toEqual([]);
});

test('an uploaded photo is added even if the bike is saved meanwhile; an empty file counts as failed', async () => {
  const save = (payload: object) =>
    ada.command(ActionTypes.GARAGE_PRODUCT_UPDATE, { clientId: 'boxer', productType: 'Bike', payload });
  await save(boxer);
  const requestUploads = () =>
    ada.request<{ signedUrls: SignedUrl[] }>('POST v2/gallery/Bike/boxer/uploads', {
      media: [{ key: 'front' }, { key: 'rear' }],
    });
  // The upload failed, and the phone tries again much later.
  await requestUploads();
  brumo.advanceTime(UPLOAD_TIMEOUT_MS + 1);
  const { body } = await requestUploads();
  const [front, rear] = body.signedUrls.map(({ upload }) => upload) as [Upload, Upload];
  await save({ ...boxer, mediaGallery: { media: [{ key: front.key, featured: true, caption: 'Shiny' }] } });
  // Saved again, with a file that only exists on the phone.
  await save({
    ...boxer,
    nickname: 'Gus',
    mediaGallery: { media: [{ key: 'Bike/boxer/local', url: 'file:' }] },
  });
  await fetch(front.url, { method: 'PUT', body: PHOTO });
  await fetch(rear.url, { method: 'PUT', body: '' });

  const photos = async (phone: Phone) =>
    (await phone.request<Bike>(`GET v2/garages/${ada.id}/Bike/boxer?`)).body.mediaGallery?.media;
  const arrived = { key: front.key, caption: 'Shiny', featured: true, uploadStatus: 'succeeded' };
  expect(await photos(ada)).toMatchObject([arrived, { key: rear.key, uploadStatus: 'failed' }]);
  expect(await photos(bob)).toMatchObject([arrived]);
  const messages = brumo.services.documents.list(`channels/${ada.id}/messages`).map(([, { type }]) => type);
  expect(messages.sort()).toEqual(['GARAGE_MEDIA_FAILURE', 'GARAGE_MEDIA_SUCCESS']);
});
