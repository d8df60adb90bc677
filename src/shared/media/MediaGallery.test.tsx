import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { configContext as Config } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { PublishingStatus } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { GalleryItem } from '@/model/records';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { CacheImage } from '@/shared/components/CacheImage';
import { renderInApp } from '../../../test/render';
import { Lightbox } from './Lightbox';
import { MediaGallery, type MediaGalleryProps, type Slide } from './MediaGallery';
import { PostLoadingOverlay } from './mediaParts';

const picture = (key: string, item: Partial<Slide> = {}) =>
  ({
    key,
    url: `https://pictures/${key}?access=secret`,
    type: 'image',
    sort: 0,
    uploadStatus: 'succeeded',
    approvalStatus: 'succeeded',
    ...item,
  }) as Slide;

const names = ['a', 'b', 'c', 'd', 'e'];
const logEvent = jest.spyOn(usageAnalytics, 'logEvent').mockReturnValue();
const log = jest.spyOn(logger, 'info').mockReturnValue();
beforeEach(() => jest.clearAllMocks());

const open = (props: MediaGalleryProps) =>
  renderInApp(<MediaGallery resourceId="post" resourceType="posts" {...props} />);
const events = () =>
  logEvent.mock.calls.map(([name, { index, lastSlide, key } = {}]) => [name, index ?? lastSlide ?? key]);
const shown = () => screen.UNSAFE_queryAllByType(CacheImage).map(({ props }) => props.source.uri?.at(17));

/** Scrolls to a slide. The slides are narrower than the window, and as wide as the list. */
function scrollTo(index: number) {
  const list = screen.UNSAFE_getByType(ScrollView);
  fireEvent(list, 'layout', { nativeEvent: { layout: { width: 300 } } });
  fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: index * 300 + 4 } } });
}

test('counts the slides, logs each change, and renders those that may come next', () => {
  const onEngage = jest.fn();
  open({ mediaGallery: { media: names.map((name, sort) => picture(name, { sort })) }, onEngage });
  expect(shown()).toEqual(['a', 'b']);
  scrollTo(1);
  scrollTo(1);
  expect(shown()).toEqual(['a', 'b', 'c', 'd']);
  scrollTo(4);
  expect(screen.getByText('5 / 5')).toBeOnTheScreen();
  expect(events()).toEqual([
    ['gallery_slide_changed', 1],
    ['gallery_slide_changed', 4],
    ['gallery_reached_last_slide', 4],
  ]);
  expect(onEngage.mock.calls).toEqual([[EngagementTypes.GALLERY_SWIPE], [EngagementTypes.GALLERY_SWIPE]]);
});

test('a picture that failed is retried alone', () => {
  open({ mediaGallery: { media: [picture('a'), picture('b', { sort: 1 })] } });
  const [first] = screen.UNSAFE_getAllByType(CacheImage);
  fireEvent(first as never, 'error');
  expect(shown()).toEqual(['b']);
  fireEvent.press(screen.getByRole('button', { name: "Couldn't load media. Tap to retry" }));
  expect(shown()).toEqual(['a', 'b']);
  expect(events()).toEqual([
    ['gallery_fail_image_load', 'a'],
    ['gallery_retry_failed_image_load', 'a'],
  ]);
});

test('a picture has a spinner until it has loaded, also when it is retried', () => {
  open({ mediaGallery: { media: [picture('a')] } });
  const spinners = () => screen.UNSAFE_queryAllByType(PostLoadingOverlay).length;
  expect(spinners()).toBe(1);
  fireEvent(screen.UNSAFE_getByType(CacheImage), 'error');
  expect(spinners()).toBe(0);
  fireEvent.press(screen.getByRole('button', { name: /Tap to retry/ }));
  expect(spinners()).toBe(1);
  fireEvent(screen.UNSAFE_getByType(CacheImage), 'load');
  expect(spinners()).toBe(0);
});

test('a picture whose address is renewed is logged once', () => {
  const gallery = (signedUrl: string) => (
    <MediaGallery mediaGallery={{ media: [picture('a', { signedUrl })] }} />
  );
  const { rerender } = renderInApp(gallery('https://one'));
  fireEvent(screen.UNSAFE_getByType(CacheImage), 'load');
  rerender(gallery('https://two'));
  fireEvent(screen.UNSAFE_getByType(CacheImage), 'load');
  expect(events().map(([name]) => name)).toEqual(['gallery_loaded']);
});

test.each<[string, MediaGalleryProps, number, string[]]>([
  [
    'not published yet',
    { mediaGallery: { media: [picture('a')], publishingStatus: PublishingStatus.PROCESSING } },
    0,
    ['gallery_render_unpublished_error'],
  ],
  [
    'not published yet, with a file of this device',
    {
      mediaGallery: { media: null, publishingStatus: PublishingStatus.PROCESSING },
      localMedia: [{ key: 'a', path: '/a', sort: 0, type: 'image' as GalleryItem['type'] }],
    },
    1,
    [],
  ],
  ['empty', { mediaGallery: { media: [] } }, 0, ['gallery_render_no_medias_error']],
  ['empty, with a picture for that', { defaultImage: 1 }, 1, []],
])('a gallery that is %s', (_, props, pictures, logged) => {
  open(props);
  expect(screen.UNSAFE_queryAllByType(CacheImage)).toHaveLength(pictures);
  expect(screen.queryByText(/\//)).toBeNull();
  expect(events().map(([name]) => name)).toEqual(logged);
});

test('the log contains no address that gives access to a file', () => {
  open({
    mediaGallery: { media: [picture('a', { signedUrl: 'https://secret', uploadStatus: 'failed' as never })] },
  });
  expect(log).toHaveBeenCalledWith(expect.stringContaining('https://pictures/a"'));
  expect(log).not.toHaveBeenCalledWith(expect.stringContaining('secret'));
});

test.each([
  [true, undefined, 1],
  [false, undefined, 0],
  [true, jest.fn(), 0],
])(
  'with the lightbox allowed: %s, a tap opens it, unless the picture has an action',
  (isAllowed, onPress, opened) => {
    const config = { ...configService.unsafeConfig(), GALLERY_LIGHTBOX_ENABLED: isAllowed };
    renderInApp(
      <Config value={config}>
        <MediaGallery mediaGallery={{ media: [picture('a', { onPress })] }} />
      </Config>,
    );
    const button = screen.queryByRole('button', { name: 'Picture' });
    if (button) fireEvent.press(button);
    expect(screen.UNSAFE_queryAllByType(Lightbox)).toHaveLength(opened);
    if (onPress) expect(onPress).toHaveBeenCalledWith(expect.objectContaining({ key: 'a' }));
  },
);
