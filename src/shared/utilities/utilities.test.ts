import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { PostType, UploadTypes } from '@/model/entities';
import { allowLogged } from '../../../test/logged';
import {
  getCrossPlatformSMSLink,
  getPostTypeName,
  isVideo,
  quantify,
  retry,
  safeRotationNumber,
  truncateHeader,
} from '.';
import { cancellableRequestWithRetry } from './cancellableRequest';

test.each([
  ['a name that fits a header', truncateHeader('Seventeen letters'), 'Seventeen letters'],
  ['one that does not', truncateHeader('Eighteen letters !'), 'Eighteen letters ...'],
  ['one that would end in half an emoji', truncateHeader('Sixteen letters 🏍 !'), 'Sixteen letters ...'],
  ['no RSVP', quantify('RSVP', 0), '0 RSVP'],
  ['one', quantify('RSVP', 1), '1 RSVP'],
  ['two', quantify('RSVP', 2), '2 RSVPs'],
  ['a post', getPostTypeName(), 'Post'],
  ['a recorded ride', getPostTypeName(PostType.Activity, false), 'ride'],
  ["a club's ride", getPostTypeName(PostType.ClubRide), 'Club ride'],
  ['a turned video', safeRotationNumber('90.5', 'abc', 30), 90.5],
  ['one turned too far', safeRotationNumber(400), 359],
  ['one turned back', safeRotationNumber(-90, undefined), 0],
  ['a stream', isVideo('application/vnd.apple.mpegurl'), true],
  ['an upload', isVideo(UploadTypes.video), true],
  ['a picture', isVideo('image/jpeg'), false],
  ['no type', isVideo(undefined), false],
  ['a number', getCrossPlatformSMSLink('+49 (0)555-1234', '?&'), 'sms:+4905551234&body=%3F%26'],
  ['one with an extension', getCrossPlatformSMSLink('555-1234 ext. 89', ''), 'sms:5551234&body='],
  ['one with pauses', getCrossPlatformSMSLink('555-1234,,89#', ''), 'sms:5551234&body='],
  ['one in Arabic digits', getCrossPlatformSMSLink('٠٥٠١٢٣٤٥٦٧', ''), 'sms:0501234567&body='],
])('%s', (_, result, expected) => expect(result).toBe(expected));

test.each([
  [3, 'saved'],
  [4, 'failure 4'],
])('after %i failures a repeated operation gives "%s"', async (failures, outcome) => {
  const warn = jest.spyOn(logger, 'warn').mockReturnValue();
  let calls = 0;
  const save = async (result: string) => {
    calls += 1;
    if (calls <= failures) throw new Error(`failure ${calls}`);
    return result;
  };
  expect(await retry(save, ['saved']).catch((error: Error) => error.message)).toBe(outcome);
  expect(warn.mock.calls).toEqual(Array(3).fill(['retrying function: save']));
  warn.mockRestore();
});

test('a task is not retried once the rider has signed out', async () => {
  allowLogged('retrying function');
  const save = jest
    .fn()
    .mockRejectedValueOnce(new Error('no connection'))
    .mockRejectedValue(new SessionEnded());
  await expect(retry(save, [])).rejects.toBeInstanceOf(SessionEnded);
  expect(save).toHaveBeenCalledTimes(2);
});

test('a request with retries is sent until it succeeds', async () => {
  allowLogged('no connection');
  const request = jest.fn().mockRejectedValueOnce(new Error('no connection')).mockResolvedValue('blocked');
  const onResult = jest.fn();
  cancellableRequestWithRetry(request, onResult);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(onResult.mock.calls).toEqual([['blocked']]);
});
