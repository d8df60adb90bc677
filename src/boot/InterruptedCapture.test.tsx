/*
 * Plays through an application that ends while the camera is open, by rendering the tree,
 * unmounting it and rendering it again. What survives between the two renders is what was stored
 * outside React, together with the photo file in the cache folder. The second render then shows
 * whether InterruptedCapture leads back to the form, and whether its picker receives the file. The
 * camera, the action sheet, the file reader and the rider's id are mocked, while the file system
 * calls run on files that the tests write.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Directory, File, Paths } from 'expo-file-system';
import * as ImagePickerPackage from 'expo-image-picker';
import { Platform, Pressable } from 'react-native';
import * as requester from '@/api/sessionConnection';
import * as actionSheet from '@/platform/actionSheet';
import * as pickedFile from '@/platform/readPickedFile';
import { ImagePicker } from '@/shared/media/ImagePicker';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { renderInApp } from '../../test/render';
import { InterruptedCapture } from './InterruptedCapture';

jest.mock('expo-image-picker');

const Stack = createNativeStackNavigator();
/**
 * Receives the pictures that the form's picker hands over, across both renders of a test.
 */
const setPictures = jest.fn();
const Form = () => (
  <ImagePicker imageSetter={setPictures}>
    {({ onPress }) => <Pressable role="button" onPress={onPress} />}
  </ImagePicker>
);
/**
 * The start screen has nothing to show: the tests look at the route name.
 */
const Other = () => null;

/**
 * The tests put the camera's files here, where the picker's code is expected to find them.
 */
const folder = new Directory(Paths.cache, 'ImagePicker');
const photo = new File(folder, 'new.jpeg');

/** Starts the application, and returns its navigation. */
async function start() {
  // A new ref for each start, as the container of an earlier one is unmounted.
  const navigation = createNavigationContainerRef();
  const { unmount } = renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Main" component={Other} />
        <Stack.Screen name="Compose" component={Form} />
      </Stack.Navigator>
      <InterruptedCapture />
    </NavigationContainer>,
  );
  // The ref is filled by the render above. It is registered before the pending promises run,
  // because InterruptedCapture navigates through TopLevelNavigation as soon as its search has
  // found a form.
  TopLevelNavigation.setTopLevelNavigator(navigation.current);
  // Lets the search for an interrupted form settle, so that the caller sees the final route.
  await act(async () => {});
  return { navigation, unmount };
}

/** Opens the camera in a form, and stores a photo with it. */
async function takePhoto() {
  const { unmount } = await start();
  act(() => TopLevelNavigation.navigate('Compose', { postId: 'pass' }));
  await act(async () => fireEvent.press(screen.getByRole('button')));
  // Written after the press, so the file is newer than the start of the capture, unlike old.jpeg
  // from the setup.
  photo.write('the pass');
  return unmount;
}

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(requester, 'getSessionRiderId').mockReturnValue('ada');
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(0);
  jest.spyOn(pickedFile, 'readPickedFile').mockImplementation(async (uri) => ({
    uri,
    type: 'image',
    mimeType: 'image/png',
    width: 800,
    height: 600,
  }));
  jest.mocked(ImagePickerPackage.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  // A promise that never settles stands for a camera from which the application does not return.
  jest.mocked(ImagePickerPackage.launchCameraAsync).mockReturnValue(new Promise(() => {}));
  if (!folder.exists) folder.create();
  // An earlier photo lies in the same folder, so a test that expects new.jpeg also proves that the
  // right file is picked.
  new File(folder, 'old.jpeg').write('an earlier photo');
  if (photo.exists) photo.delete();
  setPictures.mockClear();
});

test('a photo comes back to its form when the application has ended behind the camera', async () => {
  const unmountFirst = await takePhoto();
  unmountFirst();
  const { navigation, unmount } = await start();
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'Compose', params: { postId: 'pass' } });
  // One call, with a list of one picture: the new photo and not old.jpeg.
  expect(setPictures.mock.calls).toEqual([[[expect.objectContaining({ path: photo.uri })]]]);
  unmount();
  // The capture is used up by the first return. A third start stays on Main.
  expect((await start()).navigation.getCurrentRoute()?.name).toBe('Main');
});

test('nothing comes back after the camera has closed as usual', async () => {
  // The camera now answers, with a cancellation. The photo file is still written afterwards, so
  // its presence alone must not reopen the form.
  jest.mocked(ImagePickerPackage.launchCameraAsync).mockResolvedValue({ canceled: true, assets: null });
  (await takePhoto())();
  expect((await start()).navigation.getCurrentRoute()?.name).toBe('Main');
});

test('another rider does not get the photo', async () => {
  (await takePhoto())();
  // The rider changes between the two starts, while the stored capture and the file stay the same.
  jest.spyOn(requester, 'getSessionRiderId').mockReturnValue('ben');
  expect((await start()).navigation.getCurrentRoute()?.name).toBe('Main');
  expect(setPictures).not.toHaveBeenCalled();
});
