/** @localServices */
import { v2ApiUrl } from '@/api/urls';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { branch } from '@/platform/branch';
import * as cloudFunctions from '@/platform/cloudFunctions';
import { localServices, receivedCommands } from '../../../test/localServices';
import { signInAs } from '../../../test/signInAs';
import { dynamicLinks } from './dynamicLinks';

/**
 * The base for a relative `location` header; an absolute one ignores it.
 */
const { origin } = localServices.services;
const { linkBase, createLinkTo, createLinkToRoute } = dynamicLinks;
/** Stands in for Branch's native module. The server only needs its link to contain ours. */
const branchLink = jest
  .spyOn(branch, 'createShortLink')
  .mockImplementation(async ({ canonicalUrl }) => ({ url: canonicalUrl }));

beforeAll(async () => {
  await signInAs('ada');
});
// Forgets the recorded calls but keeps the implementation, so each test sees only its own calls
// and links are still echoed.
beforeEach(() => branchLink.mockClear());

// Each row holds a name, the call, the long link, the feature given to Branch and further fields
// of the command. The feature of a post is its post type. Profiles and screens pass no domain
// type, so their last object is empty and only `linkPath` is compared.
test.each<[string, () => Promise<string | undefined>, string, string, object]>([
  [
    'a club',
    () => createLinkTo().club('42'),
    `${v2ApiUrl}/share/Club/42?route=Club&clubId=42`,
    'club',
    { domainType: 'Club', longUrl: '', resourceInfo: { id: '42' } },
  ],
  [
    'a club post',
    () => createLinkTo().post('42', '7', PostType.ClubPost),
    `${v2ApiUrl}/share/Post/7?route=Post&ownerId=42&postId=7&postType=club-posts`,
    'club-posts',
    {
      domainType: 'Post',
      longUrl: '',
      resourceInfo: { locationId: '42', postType: 'club-posts', postId: '7' },
    },
  ],
  [
    'an event',
    () => createLinkTo().event('5'),
    `${v2ApiUrl}/share/Event/5?route=EventDetails&eventId=5`,
    'event',
    { domainType: 'Event', longUrl: '', resourceInfo: { id: '5' } },
  ],
  [
    'a profile',
    () => createLinkTo().profile('9'),
    `${linkBase}/profile/9?route=Profile&profileId=9`,
    'profile',
    {},
  ],
  [
    'a screen',
    () => createLinkToRoute(SignedInRoutes.Likes, { postId: '7', from: 'x' }),
    `${linkBase}/?route=Likes&postId=7&from=x`,
    'direct-route',
    {},
  ],
])('the short link to %s leads through Branch to the long one', async (_, create, link, feature, data) => {
  const shared = await create();
  const command = (await receivedCommands(ActionTypes.GENERATE_SHORT_URL)).at(-1);
  expect(command).toMatchObject({ data: { linkPath: link, ...data } });

  // `shared` comes from the last response, while the link for Branch was built with the first
  // one's short link. The match therefore also shows that both are the same.
  const canonicalUrl = `${link}&shorturl=${shared}`;
  expect(branchLink).toHaveBeenCalledWith(expect.objectContaining({ canonicalUrl, feature }));
  // Without following the redirect, the test can read its target. The mock returned the canonical
  // link as Branch's, and that was stored as the destination, so the short link has to lead there.
  const opened = await fetch(shared ?? '', { redirect: 'manual' });
  expect(new URL(opened.headers.get('location') ?? '', origin).href).toBe(canonicalUrl);
});

// `invite` skips `createDeepLink` and returns Branch's own link, which the mock makes equal to the
// canonical one.
test('an invitation is only a link of Branch, with the texts that other applications show', async () => {
  const link = `${linkBase}/invite/9?route=Feed&referrerProfileId=9&referralContext=invite-screen&shorturl=`;
  expect(await createLinkTo().invite('9', 'invite-screen', { $og_title: 'Ride along' })).toBe(link);
  // The whole argument is compared, so an additional control parameter would fail here. The
  // caller's title joins the deepview defaults, and the referral is repeated outside the link's
  // query.
  expect(branchLink).toHaveBeenCalledWith({
    canonicalIdentifier: 'com.kavrel.brumo',
    canonicalUrl: link,
    feature: 'invite',
    campaign: 'invite-social-share',
    channel: 'BrumoApp',
    controlParams: {
      $ios_deepview: 'brumo_default',
      $android_deepview: 'brumo_default',
      $desktop_deepview: 'brumo_default',
      $ios_passive_deepview: 'brumo_default',
      $android_passive_deepview: 'brumo_default',
      $og_title: 'Ride along',
      referrerProfileId: '9',
      referralContext: 'invite-screen',
    },
  });
});

// Each function breaks a single call, either while Branch's link is created or by an empty answer
// to a cloud function.
test.each([
  ['Branch fails', () => branchLink.mockRejectedValueOnce(new Error('offline'))],
  [
    'the last response is empty',
    () => jest.spyOn(cloudFunctions, 'callFunction').mockResolvedValueOnce({ data: null }),
  ],
])('when %s, the failure names the link', async (_, fail) => {
  fail();
  // A string given to `toThrow` has to be part of the message. The link named is the long one,
  // before `shorturl` is appended.
  await expect(createLinkTo().club('42')).rejects.toThrow(
    `Unable to generate share url for link: ${v2ApiUrl}/share/Club/42?route=Club&clubId=42`,
  );
});
