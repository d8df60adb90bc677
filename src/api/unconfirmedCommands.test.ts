import { setCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import { transport } from '@/platform/transport';
import { createAction } from './actions';

test.each([ActionTypes.UPDATE_EVENT, ActionTypes.REPORT_ENTITY])(
  '%s keeps its id if the application ends before the response, so that it takes effect once',
  async (type) => {
    setCurrentUserId('ada');
    const data = { id: 'soup', title: 'Stew' };
    const send = jest.spyOn(transport, 'send').mockReturnValue(new Promise(() => {}));
    void createAction(type, data);
    await jest.runAllTimersAsync();
    const { id } = JSON.parse(String(send.mock.lastCall?.[0].body));
    const stored = (await keyValueStore.get('unansweredCommands')) ?? '';

    await jest.isolateModulesAsync(async () => {
      const device = await import('@/platform/keyValueStore');
      await device.keyValueStore.set('unansweredCommands', stored);
      const { findUnconfirmedId } = await import('./unconfirmedCommands');
      expect(await findUnconfirmedId({ type, data })).toBe(id);
      expect(await findUnconfirmedId({ type, data: { ...data, title: 'Broth' } })).toBeUndefined();
    });
  },
);
