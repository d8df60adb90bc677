/** @localServices */
import * as bikes from '@/api/bikes';
import * as fileUpload from '@/platform/fileUpload';
import { actAs } from '../../../../test/actAs';
import { localServices } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { saveBikeDetails } from './saveBikeDetails';

const details = { clientId: 'bike', year: '2027', make: 'Norda', model: 'Fjell' };
const images = [{ clientId: 'photo', path: 'photo.png', mime: 'image/png', width: 1, height: 1, size: 1 }];

const uploadFile = jest.spyOn(fileUpload, 'uploadFile');

beforeAll(async () => {
  allowLogged('S3');
  await actAs('ada');
});

test('a retry after a refused photo does not create a second bike', async () => {
  uploadFile.mockResolvedValueOnce({ status: 403 });
  await expect(saveBikeDetails({ details, images })).rejects.toThrow('S3 upload returned 403');
  uploadFile.mockResolvedValueOnce({ status: 200 });
  await saveBikeDetails({ details, images });
  expect(localServices.services.tables.products.values()).toHaveLength(1);
});

test.each([
  ['no photo is sent for a bike without one', [], { uploadUrls: [{ url: 'x' }] }, undefined],
  ['nothing is sent where the server wants no photo', images, {}, undefined],
  [
    'a photo without an address is a failure',
    images,
    { uploadUrls: [] },
    'Could not upload image, no upload url sent',
  ],
])('%s', async (_, images, data, failure) => {
  uploadFile.mockClear();
  jest.spyOn(bikes, 'saveBike').mockResolvedValueOnce({ data } as Awaited<ReturnType<typeof bikes.saveBike>>);
  const saving = saveBikeDetails({ details, images });
  if (failure) await expect(saving).rejects.toThrow(failure);
  else await saving;
  expect(uploadFile).not.toHaveBeenCalled();
});
