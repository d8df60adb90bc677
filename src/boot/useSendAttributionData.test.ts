/** @localServices */
import { renderHook } from '@testing-library/react-native';
import { http } from '@/api/http';
import { startupCache } from '@/api/startupCache';
import { type BranchParams, branch } from '@/platform/branch';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { actAs } from '../../test/actAs';
import { useSendAttributionData } from './useSendAttributionData';

test('a campaign is reported once the start-up is over, an opening without a link never', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { id } = await actAs('ada');
  const uploads = jest.spyOn(http, 'post');
  const properties = jest.spyOn(usageAnalytics, 'setUserProperties');
  const openWith = async (params: BranchParams) => {
    jest.spyOn(branch, 'getLatestReferringParams').mockResolvedValue(params);
    renderHook(() => useSendAttributionData(id));
    await jest.advanceTimersByTimeAsync(6_000);
  };

  void startupCache.startup();
  const campaign = { '~campaign': 'spring', '~feature': '' };
  await openWith(campaign);
  expect(properties.mock.calls).toEqual([[{ attr_campaign: 'spring' }]]);
  expect(uploads).not.toHaveBeenCalled();
  await openWith({ '+clicked_branch_link': false, '~campaign': 'spring' });

  expect(properties).toHaveBeenCalledTimes(1);
  expect(uploads.mock.calls).toEqual([
    [
      expect.stringMatching(/\/v2\/attribution\/events$/),
      {
        last_attributed_touch_data: campaign,
        profileId: id,
        firstLaunchAfterInstall: true,
        name: 'AUTH_SESSION_START',
      },
    ],
  ]);
  expect(await uploads.mock.results[0]?.value).toMatchObject({ status: expect.any(Number) });
});
