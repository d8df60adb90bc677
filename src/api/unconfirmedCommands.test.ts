import { ActionTypes } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import { until } from '../../test/until';
import { saveUnconfirmed } from './unconfirmedCommands';

test('an event that is saved again after a restart keeps its command id: its guests are notified once', async () => {
  const action = { type: ActionTypes.UPDATE_EVENT, data: { id: 'soup', title: 'Stew' } };
  saveUnconfirmed(action, 'first');
  const read = () => keyValueStore.get('unansweredCommands');
  await until(async () => expect(await read()).toContain('first'));
  const stored = (await read()) ?? '';

  await jest.isolateModulesAsync(async () => {
    const device = await import('@/platform/keyValueStore');
    await device.keyValueStore.set('unansweredCommands', stored);
    const { findUnconfirmedId } = await import('./unconfirmedCommands');
    expect(await findUnconfirmedId(action)).toBe('first');
    expect(await findUnconfirmedId({ ...action, data: { id: 'soup', title: 'Broth' } })).toBeUndefined();
  });
});
