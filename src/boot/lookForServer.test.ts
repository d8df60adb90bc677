/** @localServices */
import { fetchPost } from '@/api/posts';
import { reachability } from '@/api/reachability';
import { actAs } from '../../test/actAs';
import { stageFault } from '../../test/localServices';
import { until } from '../../test/until';
import { lookForServer } from './lookForServer';

jest.mock('@/api/restBeforeRetry', () => ({ restBeforeRetry: async () => {} }));

test('a server that does not answer although the device is connected is looked for until it does', async () => {
  await actAs();
  const heard: boolean[] = [];
  const ends = [lookForServer(), reachability.listen((isReachable) => heard.push(isReachable))];
  await stageFault('GET api/v2/notifications/count', { drop: 'request', times: 2 });
  await stageFault('GET api/v2/posts/:id', { drop: 'request' });
  await expect(fetchPost('post')).rejects.toThrow();
  await until(() => expect(heard).toEqual([true, false, true]));
  for (const end of ends) end();
});
