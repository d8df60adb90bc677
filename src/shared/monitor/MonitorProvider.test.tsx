/** @localServices */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { EngagementTypes } from '@/model/feeds';
import { crashReports } from '@/platform/crashReports';
import { permissions } from '@/platform/permissions';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../test/actAs';
import { receivedCommands, stageFault } from '../../../test/localServices';
import { until } from '../../../test/until';
import type { Impression } from './impressions';
import { MonitorProvider, useMonitorContext } from './MonitorProvider';

const post = (id: string) => ({ id, ownerId: 'ada' });

async function openMonitor() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <MonitorProvider>{children}</MonitorProvider>
    </Provider>
  );
  const { result, unmount } = renderHook(useMonitorContext, { wrapper });
  await act(async () => {});
  return { ...result.current, unmount };
}

let earlier = 0;
/** The batches of impressions that the server received during the test. */
const sent = async () =>
  (await receivedCommands(ActionTypes.POST_IMPRESSIONS))
    .slice(earlier)
    .map(({ data }) => data as unknown as Impression[]);

beforeAll(async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  const remoteResource = { geometry: { location: { lat: 1, lng: 2 } } };
  store.dispatch(actionCreators.updateMyProfile({ location: { remoteResource } }));
  await actAs('ada');
});

beforeEach(async () => {
  earlier = (await receivedCommands(ActionTypes.POST_IMPRESSIONS)).length;
});

test('a full buffer is sent, kept when the server refuses it, and sent again at the end', async () => {
  const refused = new Promise((done) =>
    jest.spyOn(crashReports, 'captureException').mockImplementation(done),
  );
  await stageFault(ActionTypes.POST_IMPRESSIONS, { status: 500 });
  const { impression, unmount } = await openMonitor();
  const ids = Array.from({ length: 46 }, (_, index) => `post ${index}`);
  for (const id of ids.slice(0, 45)) impression(post(id));
  await refused;
  impression(post('post 45'));
  expect(await sent()).toEqual([]);

  unmount();
  await until(async () => expect(await sent()).toHaveLength(1));
  const [impressions = []] = await sent();
  expect(impressions.map(({ postId }) => postId)).toEqual(ids);
  expect(impressions[0]).toMatchObject({
    ownerId: 'ada',
    engagementType: EngagementTypes.IMPRESSION,
    coordinates: { latitude: 1, longitude: 2 },
  });
});

test('within 3 seconds a post counts once, whatever the rider does with it', async () => {
  const { impression, engageType, unmount } = await openMonitor();
  const start = Date.now();
  const now = jest.spyOn(Date, 'now').mockReturnValue(start);
  impression(post('a'));
  now.mockReturnValue(start + 2_999);
  engageType(EngagementTypes.POST_LIKE, post('a'));
  engageType(EngagementTypes.POST_LIKE, post('b'));
  now.mockReturnValue(start + 3_000);
  impression(post('a'));
  now.mockRestore();

  unmount();
  await until(async () => expect(await sent()).toHaveLength(1));
  expect((await sent())[0]?.map(({ postId }) => postId)).toEqual(['a', 'b', 'a']);
});
