/*
 * Renders `PostMedia` with pictures and videos and checks their sizes, covers, autoplay, reports
 * and retries. The video player is a mock that draws nothing, so the tests read the props of its
 * last call and run its callbacks by hand. The helper `media` builds a video that is in the
 * viewport, and each test overrides the props it cares about. The mocks are shared by the whole
 * file and cleared before each test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { ClientMediaType, PublishingStatus, UploadStatus, UploadTypes } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { GalleryItem } from '@/model/records';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { VideoPlayer, type VideoPlayerProps } from '@/platform/VideoPlayer';
import { CacheImage } from '@/shared/components/CacheImage';
import { PendingMediaOverlay, PostLoadingOverlay, PostMediaPlaceholder } from '@/shared/media/mediaParts';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import { renderInApp } from '../../../../test/render';
import { PostsOnScreen, PostsOnScreenContext } from '../postsOnScreen';
import { MediaAutoplayBehaviour } from './mediaOfPost';
import { PostMedia, type PostMediaProps } from './PostMedia';

jest.mock('@/platform/VideoPlayer', () => ({ VideoPlayer: jest.fn(() => null) }));

const onEngage = jest.fn();
/**
 * Jest lifts `jest.mock` above the other code and lets its factory refer to outer variables whose
 * names begin with `mock`, so the prefix has to stay. The value is read when the hook is called,
 * after this line has run.
 */
const mockRetry = jest.fn();
jest.mock('../useRetryMedia', () => ({ useRetryMedia: () => mockRetry }));
const logEvent = jest.spyOn(usageAnalytics, 'logEvent').mockReturnValue();
// Clearing forgets the calls but keeps the implementations, so the player still renders null and
// `logEvent` still sends nothing.
beforeEach(() => jest.clearAllMocks());

const media = (props: Partial<PostMediaProps>) => (
  <NavigationContainer>
    <PostMedia
      mediaType={ClientMediaType.video}
      source={{ uri: 'https://media/one' }}
      postId="post"
      postType="posts"
      inViewport
      onEngage={onEngage}
      {...props}
    />
  </NavigationContainer>
);

describe('a picture', () => {
  const image = { mediaType: ClientMediaType.image };
  // Reads the size from the style of the given component, since a failed picture is replaced by a
  // placeholder. The height is rounded because it is a ratio times the window's breadth.
  const size = (part: ComponentType = CacheImage) => {
    const { width, height } = StyleSheet.flatten(screen.UNSAFE_getByType(part).props.style);
    return [width, Math.round(height)];
  };
  const resize = (width: number, height: number) =>
    act(() => Dimensions.set({ window: { ...Dimensions.get('window'), width, height } }));
  // Tests change the window, so each one starts again from the same size.
  beforeEach(() => resize(800, 900));

  test('has its height before it loads, keeps it when it fails, and can be retried', () => {
    const meta = { originalWidth: 1080, originalHeight: 1920 };
    renderInApp(media({ ...image, media: { type: 'image', meta } }));
    // The height is 1.4 × 800. The full ratio of 1920 / 1080 would give 1422 at that breadth, so
    // tall pictures are limited.
    expect(size()).toEqual([784, 1120]);
    fireEvent(screen.UNSAFE_getByType(CacheImage), 'error');
    expect(size(PostMediaPlaceholder)).toEqual([784, 1120]);
    fireEvent.press(screen.getByRole('button', { name: /Tap to retry/ }));
    expect(size()).toEqual([784, 1120]);
  });

  test('fits the window after the phone was folded, and is not made smaller by a keyboard', () => {
    renderInApp(media({ ...image, media: { type: 'image', meta: { originalWidth: 2, originalHeight: 1 } } }));
    resize(400, 900);
    // Half of the window's 400, not of the padded 384, which would give 192.
    expect(size()).toEqual([384, 200]);
    // The window is now lower than it is wide, as above a keyboard. Taking the shorter side, 300,
    // as the breadth would shrink the picture to 150.
    resize(400, 300);
    expect(size()).toEqual([384, 200]);
  });

  test.each([UploadStatus.pending, UploadStatus.succeeded])(
    'has an overlay only while it is uploaded: %s',
    (state) => {
      const file = { key: 'one', path: '/one', mime: 'image/jpeg', type: UploadTypes.image, sort: 0 };
      // The item's key ends with the key of the local file. While the item is pending, the record
      // made from the file is shown; after success the item's own record is, provided that
      // `isCopyOf` matches the two.
      const item = {
        key: 'Post/1/one',
        type: UploadTypes.image,
        sort: 0,
        uploadStatus: state,
      } as GalleryItem;
      const mediaGallery = { media: [item], version: 2, publishingStatus: PublishingStatus.PROCESSING };
      renderInApp(media({ ...image, localMedia: [file], mediaGallery }));
      const overlays = screen.UNSAFE_queryAllByType(PendingMediaOverlay);
      expect(overlays).toHaveLength(state === UploadStatus.pending ? 1 : 0);
    },
  );

  test('reports each time that it is enlarged', () => {
    renderInApp(media(image));
    // The lightbox is not closed between the presses, and the second one is still reported.
    // Without a caption the button has the general label `Picture`.
    for (const _ of [1, 2]) fireEvent.press(screen.getByRole('button', { name: 'Picture' }));
    expect(onEngage.mock.calls).toEqual([[EngagementTypes.POST_LIGHTBOX], [EngagementTypes.POST_LIGHTBOX]]);
  });
});

test('a picture is covered until it has loaded, also when the rider retries it', () => {
  const meta = { originalWidth: 2, originalHeight: 1 };
  const isCovered = () => screen.UNSAFE_queryAllByType(PostLoadingOverlay).length === 1;
  const picture = () => screen.UNSAFE_getByType(CacheImage);
  renderInApp(media({ mediaType: ClientMediaType.image, media: { type: 'image', meta } }));
  expect(isCovered()).toBe(true);
  // The event carries the picture's size, as `measure` expects it. The ratio is already known from
  // `meta`, so here the event only removes the cover.
  fireEvent(picture(), 'load', { width: 2, height: 1 });
  expect(isCovered()).toBe(false);
  fireEvent(picture(), 'error');
  fireEvent.press(screen.getByRole('button', { name: /Tap to retry/ }));
  // The error has set the loading state back, so the picture that the retry mounts starts covered.
  expect(isCovered()).toBe(true);
});

describe('a video', () => {
  // Looks up the last call each time, so it gives the props of the latest render of whichever
  // video rendered last.
  const player = () => jest.mocked(VideoPlayer).mock.lastCall?.[0] as VideoPlayerProps;
  const isPlaying = () => player().isPlaying;
  const { ON, OFF, IN_VIEWPORT } = MediaAutoplayBehaviour;

  test.each<[Partial<PostMediaProps>, boolean]>([
    [{ mediaAutoplay: IN_VIEWPORT }, true],
    [{ mediaAutoplay: ON }, true],
    [{ mediaAutoplay: ON, active: false }, false],
    [{ mediaAutoplay: OFF }, false],
    [{ mediaAutoplay: false }, false],
  ])('with %j plays by itself: %s', (props, expected) => {
    renderInApp(media(props));
    // An inactive list mounts no player at all, so there may be no call to read. That counts as
    // not playing.
    expect(Boolean(jest.mocked(VideoPlayer).mock.lastCall && isPlaying())).toBe(expected);
  });

  test('is covered until it can be played, also where its first frame loads only then', () => {
    renderInApp(media({ mediaAutoplay: OFF }));
    expect(screen.UNSAFE_queryAllByType(PostLoadingOverlay)).toHaveLength(1);
    // Only `onLoad` is sent, without `onShow`: the cover has to go even if no frame has been
    // reported.
    act(() => player().onLoad?.());
    expect(screen.UNSAFE_queryAllByType(PostLoadingOverlay)).toHaveLength(0);
  });

  test('stops when it leaves the view, and of two the later one plays', () => {
    const autoplay = { mediaAutoplay: IN_VIEWPORT };
    const { rerender } = renderInApp(media(autoplay));
    const isOn = () => jest.mocked(VideoPlayer).mock.calls.at(-1)?.[0].isPlaying;
    const other = renderInApp(media({ ...autoplay, source: { uri: 'https://media/two' } }));
    // The last call belongs to the first video, because mounting the second made the first render
    // again, now paused.
    expect(player().uri).toBe('https://media/one');
    expect(isOn()).toBe(false);
    other.unmount();
    // The first video never stopped wanting to play, so it resumes as soon as the other one is
    // gone.
    expect(isOn()).toBe(true);
    rerender(media({ ...autoplay, inViewport: false }));
    expect(isOn()).toBe(false);
  });

  test('shows a frame while any part of its post is visible, and plays while enough of it is', () => {
    const onScreen = new PostsOnScreen();
    const inList = (inViewport: boolean) => (
      <PostsOnScreenContext value={onScreen}>
        {media({ mediaAutoplay: IN_VIEWPORT, inViewport })}
      </PostsOnScreenContext>
    );
    // Neither in the viewport nor reported as on screen, so no player is mounted.
    const { rerender } = renderInApp(inList(false));
    expect(VideoPlayer).not.toHaveBeenCalled();
    // The post is now partly visible, which mounts the player, but `inViewport` is still false, so
    // it stays paused.
    act(() => onScreen.update({ viewableItems: [{ item: { id: 'post' } }] }));
    expect(isPlaying()).toBe(false);
    rerender(inList(true));
    expect(isPlaying()).toBe(true);
  });

  test('reports once each how much of it was watched', () => {
    renderInApp(media({ mediaAutoplay: ON }));
    // These callbacks come from one render and are used for all reports. That works because the
    // progress and the names already reported are kept in refs.
    const { onProgress, onEnd } = player();
    act(() => {
      // 0 reports nothing, 0.2 the first play, 3.2 the view and 31 the long view. Exactly 3 is not
      // yet over its limit, and 29 and 40 add nothing new.
      for (const seconds of [0, 0.2, 3, 3.2, 29, 31, 40]) onProgress?.(seconds);
      onEnd?.();
    });
    fireEvent.press(screen.getByRole('button', { name: 'Play again' }));
    expect(isPlaying()).toBe(true);
    act(() => player().onEnd?.());
    // The second end adds `ended` alone, since the view was already reported.
    expect(logEvent.mock.calls.map(([name]) => name)).toEqual(
      ['first_play', 'view', 'long_view', 'ended', 'replay', 'ended'].map((name) => `video_${name}`),
    );
    expect(onEngage.mock.calls).toEqual([[EngagementTypes.VIDEO_WATCH]]);
  });

  test('can be muted by itself, and later videos start with the same setting', () => {
    const { store } = renderInApp(media({ mediaAutoplay: ON }));
    expect(player().isMuted).toBe(true);
    fireEvent.press(screen.getByRole('button', { name: 'Sound on' }));
    expect(player().isMuted).toBe(false);
    expect(store.getState().settings.muteVideo).toBe(false);
    act(() => void store.dispatch(settings.setSettings({ muteVideo: true })));
    // The store says muted again, but a mounted video has read the setting once, at its start, and
    // keeps its own.
    expect(player().isMuted).toBe(false);
  });

  test('that could not be uploaded is uploaded again by a tap', () => {
    // The local file is needed: a failed video without one draws nothing, as there would be
    // nothing to upload again.
    const localMedia = [{ key: 'a', path: '/a.mp4', sort: 0, type: 'video' as never }];
    renderInApp(media({ localMedia, media: { type: 'video', uploadStatus: 'failed' as never } }));
    fireEvent.press(screen.getByRole('button', { name: /something went wrong/ }));
    expect(mockRetry).toHaveBeenCalled();
    // The source still has an address, but the failed state is tested before any player is
    // mounted.
    expect(VideoPlayer).not.toHaveBeenCalled();
  });
});
