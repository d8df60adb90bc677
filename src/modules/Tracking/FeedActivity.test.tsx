/*
 * Renders a ride from a real store and checks its figures and the gallery that it hands on. The
 * gallery component is replaced by a spy, so the tests read its props and count its renders
 * instead of looking at images. Updates go through the store, as Row selects the post from it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createBrumoStore } from '@/appStore';
import { ActivityPrivacyMode, MediaStatus, PostType, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, Post, RidePostData } from '@/model/records';
import { useMediaGallery } from '@/shared/media/galleryItems';
import * as gallery from '@/shared/media/MediaGallery';
import { domainActionCreators } from '@/store/domain';
import { useAppSelector } from '@/store/hooks';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import { renderInApp } from '../../../test/render';
import { FeedActivity } from './FeedActivity';

/**
 * Differs from what the test expects in style and size: dark and 500x300 here, light and square
 * there. The encoded slash in the path must come through unchanged.
 */
const SNAPSHOT =
  'https://maps.example/styles/v1/brumo/dark/static/pin-s+7e9935(14,43),path+e6b839(a%2Fb)/auto/500x300@2x?access_token=x';

const photo = (key: string, featured: boolean): GalleryItem => ({
  key,
  featured,
  sort: 0,
  url: key,
  type: UploadTypes.image,
  uploadStatus: UploadStatus.succeeded,
  approvalStatus: MediaStatus.succeeded,
});

/**
 * The duration can only come from the start and the end, as both durations are 0 and there are no
 * timings: 3,723,000 ms are 3,723 s, or 1:02:03.
 */
const ride = (data: Partial<RidePostData>, featured = false): Post => ({
  id: 'ride',
  ownerId: 'ada',
  mediaGallery: { media: [photo('far', false), photo('near', featured)] },
  data: {
    type: PostType.Activity,
    activityId: 'activity',
    userContent: {
      title: 'Home',
      text: '',
      richText: null,
      mentions: null,
      hideSpeeds: false,
      privacyMode: ActivityPrivacyMode.Public,
    },
    measurements: {
      avgSpeed: 20,
      maxSpeed: 40,
      distance: 128_440,
      elevationGain: 1_234.4,
      maxElevation: 99.6,
      ridingDuration: 0,
      totalDuration: 0,
    },
    timings: [],
    startTime: 1_000,
    endTime: 1_000 + 3_723_000,
    snapshot: SNAPSHOT,
    ...data,
  },
});

const Row = () => <FeedActivity item={useAppSelector(({ domain }) => domain.posts.ride) as Post} />;

/**
 * Returns the spy so that a test can read the gallery's props. The spy outlives a single test, so
 * mockClear drops the calls of earlier ones.
 */
function show(post: Post, isMetric = true) {
  const renderGallery = jest
    .spyOn(gallery, 'MediaGallery')
    .mockClear()
    .mockReturnValue(<View />);
  const { store } = createBrumoStore();
  store.dispatch(settings.setSettings({ isMetric }));
  store.dispatch(domainActionCreators.post.updatePosts({ ride: post }, 'feed'));
  renderInApp(
    <NavigationContainer>
      <Row />
    </NavigationContainer>,
    store,
  );
  return { store, renderGallery };
}

// The measurements are in metres. 128,440 m are 128 km or 79.8 miles, 99.6 m round to 100 m or 327
// ft, and 1,234.4 m give 1,234 m or 4,050 ft.
test.each([
  [true, ['Duration: 1:02:03', 'Distance: 128 km', 'Max Altitude: 100 m', 'Elevation Gain: 1,234 m']],
  [false, ['Duration: 1:02:03', 'Distance: 79.8 mi', 'Max Altitude: 327 ft', 'Elevation Gain: 4,050 ft']],
])('the figures of a ride, metric: %s', (isMetric, figures) => {
  show(ride({}), isMetric);
  for (const figure of figures) screen.getByLabelText(figure);
});

test('the gallery includes the map, in the size of the photos and the theme of the rider, and a like does not render it again', () => {
  const { store, renderGallery } = show(ride({}, true));
  // Puts the props of the first render through the gallery's own ordering. The featured photo
  // comes first although it is last in the post, and the map follows it ahead of the other photo.
  const inOrder = useMediaGallery(renderGallery.mock.calls[0]?.[0] ?? {});
  expect(inOrder.map(({ key }) => key)).toEqual(['near', 'injected-map', 'far']);
  expect(inOrder[1]?.url).toMatch(
    /\/styles\/v1\/brumo\/light\/static\/pin-s\+7e9935\(14,43\),path\+e6b839\(a%2Fb\)\/auto\/(\d+)x\1@2x\?/,
  );
  // The like arrives as a partial post with only an id and a count. The footer must show it, while
  // the number of gallery renders stays as it was.
  const renders = renderGallery.mock.calls.length;
  act(
    () =>
      void store.dispatch(
        domainActionCreators.post.updatePosts({ ride: { id: 'ride', likeCount: 3 } as Post }),
      ),
  );
  screen.getByLabelText('Likes: 3');
  expect(renderGallery).toHaveBeenCalledTimes(renders);
});
