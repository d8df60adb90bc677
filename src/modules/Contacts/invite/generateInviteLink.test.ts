/** @localServices */
import { branch } from '@/platform/branch';
import { generateInviteLink } from './generateInviteLink';

test('an invitation link has a picture, a title and a description', async () => {
  // Replaces the creation of the link, so that the test can read the parameters handed to it.
  const link = jest.spyOn(branch, 'createShortLink').mockResolvedValue({ url: 'https://brumo.example/s/a' });
  await generateInviteLink('ada', 'invite-screen');
  // The picture's address is taken out because it is checked by loading it; for the texts any
  // string will do.
  const { $og_image_url = '', ...texts } = link.mock.lastCall?.[0].controlParams ?? {};
  expect(texts).toMatchObject({ $og_title: expect.any(String), $og_description: expect.any(String) });
  const picture = await fetch($og_image_url);
  expect(picture.headers.get('content-type')).toMatch(/^image/);
});
