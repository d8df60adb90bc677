import { keepAwake } from './keepAwake';

/** Android's activity; null while there is none. */
let mockActivity: { keepsScreenOn: boolean } | null;
const mockTags = new Set<string>();

// As in the package's Android part.
jest.mock('expo-keep-awake', () => ({
  async activateKeepAwakeAsync(tag: string) {
    if (!mockActivity) throw new Error('No activity');
    if (mockTags.size === 0) mockActivity.keepsScreenOn = true;
    mockTags.add(tag);
  },
  async deactivateKeepAwake(tag: string) {
    if (!mockActivity) throw new Error('No activity');
    if (mockTags.delete(tag) && mockTags.size === 0) mockActivity.keepsScreenOn = false;
  },
}));

const settle = () => jest.advanceTimersByTimeAsync(0);

test('the screen stays on until it may turn off, also after Android has recreated the activity', async () => {
  for (const isDestroyed of [true, false]) {
    const activity = { keepsScreenOn: false };
    mockActivity = activity;
    const release = keepAwake();
    await settle();
    expect(activity.keepsScreenOn).toBe(true);
    if (isDestroyed) mockActivity = null;
    release();
    await settle();
    expect(activity.keepsScreenOn).toBe(isDestroyed);
  }
});
