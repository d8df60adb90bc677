import { act, fireEvent, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { logger } from '@/core/logger';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import { PlatformFailure } from '@/platform/failure';
import { mediaPicker, PartlyPickedError, type PickedMedia } from '@/platform/mediaPicker';
import { renderInApp } from '../../../test/render';
import { ImagePicker } from './ImagePicker';

const picture: PickedMedia = { path: 'me.jpg', mime: 'image/jpeg', width: 1, height: 1, size: 1 };

test.each<[string, () => Promise<PickedMedia[]>, { passedOn: number; alert?: string; logged: number }]>([
  ['a picture is passed on', async () => [picture], { passedOn: 1, logged: 0 }],
  ['a cancelled choice is ignored', async () => [], { passedOn: 0, logged: 0 }],
  [
    'a refused camera is explained',
    () => Promise.reject(new PlatformFailure('refused', 'No camera')),
    { passedOn: 0, alert: "We don't have permission", logged: 0 },
  ],
  [
    'any other failure is shown and logged',
    () => Promise.reject(new Error('No memory')),
    { passedOn: 0, alert: 'Something went wrong', logged: 1 },
  ],
  [
    'the others are passed on when one cannot be used',
    () => Promise.reject(new PartlyPickedError([picture], new Error('Empty'))),
    { passedOn: 1, alert: 'Something went wrong', logged: 1 },
  ],
])('%s', async (_, open, { passedOn, alert, logged }) => {
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(0);
  jest.spyOn(mediaPicker, 'openCamera').mockImplementation(open);
  const showAlert = jest.spyOn(alerts, 'showAlert').mockClear().mockReturnValue();
  const logError = jest.spyOn(logger, 'error').mockClear().mockReturnValue();
  const setPictures = jest.fn();
  const loading: boolean[] = [];

  renderInApp(
    <ImagePicker imageSetter={setPictures} setMediaLoading={(isLoading) => loading.push(isLoading)}>
      {({ onPress }) => <Pressable role="button" onPress={onPress} />}
    </ImagePicker>,
  );
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(setPictures).toHaveBeenCalledTimes(passedOn);
  expect(showAlert.mock.calls.map(([{ message }]) => message)).toEqual(
    alert ? [expect.stringContaining(alert)] : [],
  );
  expect(logError).toHaveBeenCalledTimes(logged);
  expect(loading).toEqual([true, false]);
});
