import { ActionTypes } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import { until } from '../../test/until';
import { noteUnanswered } from './unconfirmedCommands';

test('who saves an event again after a restart sends the same command: its guests are told of each', async () => {
  const action = { type: ActionTypes.UPDATE_EVENT, data: { id: 'soup', title: 'Stew' } };
  noteUnanswered(action, 'first');
  const read = () => keyValueStore.get('unansweredCommands');
  await until(async () => expect(await read()).toContain('first'));
  const stored = (await read()) ?? '';

  await jest.isolateModulesAsync(async () => {
    const device = await import('@/platform/keyValueStore');
    await device.keyValueStore.set('unansweredCommands', stored);
    const { idOfUnanswered } = await import('./unconfirmedCommands');
    expect(await idOfUnanswered(action)).toBe('first');
    expect(await idOfUnanswered({ ...action, data: { id: 'soup', title: 'Broth' } })).toBeUndefined();
  });
});
