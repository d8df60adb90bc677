import { NO_CONNECTION, PlatformFailure } from '@/platform/failure';
import * as fileUpload from '@/platform/fileUpload';
import { allowLogged } from '../../../test/logged';
import { uploadWithRetry } from './uploadWithRetry';

test('an upload is retried until there is a connection, but a refused one only three times', async () => {
  allowLogged('retrying function', 'Failed to upload an image');
  const send = jest.spyOn(fileUpload, 'uploadFile').mockResolvedValue({ status: 200 });
  const noResponse = new PlatformFailure(NO_CONNECTION, 'no response');
  for (let tries = 0; tries < 6; tries += 1) send.mockRejectedValueOnce(noResponse);
  const arrival = uploadWithRetry('https://files.example/a', 'a');
  await jest.advanceTimersByTimeAsync(60_000);
  await expect(arrival).resolves.toBeUndefined();

  send.mockClear().mockResolvedValue({ status: 403 });
  // The lost connection in between doesn't start the count again.
  send.mockResolvedValueOnce({ status: 403 }).mockRejectedValueOnce(noResponse);
  const refusal = expect(uploadWithRetry('https://files.example/a', 'a')).rejects.toThrow('403');
  await jest.advanceTimersByTimeAsync(60_000);
  await refusal;
  expect(send).toHaveBeenCalledTimes(5);
});
