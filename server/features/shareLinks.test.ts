/*
 * Follows short links over HTTP and checks where they lead, before and after their targets are
 * replaced, and with links that point elsewhere.
 */
import { ActionTypes } from '../../src/model/commands';
import { startTestServices, type TestServices } from '../testServices';
import { shareLinks } from './shareLinks';

let brumo: TestServices;
beforeAll(async () => {
  brumo = await startTestServices();
});
afterAll(() => brumo.close());

test('a short link opens the application, and never another website', async () => {
  const [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
  const { origin } = brumo.services;
  const shorten = async (linkPath: string) =>
    (await ada.command<{ shortUrl: string }>(ActionTypes.GENERATE_SHORT_URL, { linkPath })).body.shortUrl;
  // Redirects are not followed, so that their target can be read from the header.
  const follow = async (link: string) => (await fetch(link, { redirect: 'manual' })).headers.get('location');
  const update = async (phone: typeof ada, longUrl: string, shortUrl: string) => {
    // The function is called directly, with a caller made by hand, and not through a request of
    // the phone.
    const caller = { rider: phone.id, services: brumo.services };
    return shareLinks.functions?.updateShortShareUrl?.({ longUrl, shortUrl }, caller);
  };

  const short = await shorten(`${origin}/api/v2/share/Club/42?route=Club&clubId=42`);
  // Two steps: the short link leads to the path of the long one, and that leads into the
  // application with its query.
  expect(await follow(origin + (await follow(short)))).toBe('/?route=Club&clubId=42');
  expect(await update(ada, `${origin}/?route=Club&clubId=42&from=ada`, short)).toEqual({ shortUrl: short });
  expect(await follow(short)).toBe('/?route=Club&clubId=42&from=ada');

  // Another host is ignored rather than refused, so the target has to be the same afterwards.
  await update(ada, 'https://elsewhere.example/?route=Club', short);
  await expect(update(bob, `${origin}/?route=Feed`, short)).rejects.toThrow('not_yours');
  expect(await follow(short)).toBe('/?route=Club&clubId=42&from=ada');
  // The double slash has become a single one. With both, a browser would take the rest for a host.
  expect(await follow(origin + new URL(await shorten(`${origin}//elsewhere.example/`)).pathname)).toBe(
    '/elsewhere.example/',
  );
  // This parses as a URL, but its scheme is not one of those accepted.
  expect(
    (await ada.command(ActionTypes.GENERATE_SHORT_URL, { linkPath: 'javascript:alert(1)' })).status,
  ).toBe(422);
});
