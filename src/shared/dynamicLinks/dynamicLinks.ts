import { generateShortShareUrl } from '@/api/sharing';
import { v2ApiUrl } from '@/api/urls';
import { configService } from '@/core/config/configService';
import { ShareType } from '@/model/commands';
import { DomainObjects, type PostType } from '@/model/entities';
import { SignedInRoutes, TabBarRoute } from '@/model/routes';
import { branch } from '@/platform/branch';
import { callFunction } from '@/platform/cloudFunctions';

type Texts = Readonly<Record<string, string>>;

const linkBase = configService.buildConfig.DYNAMIC_LINK_BASE;

/** Creates the links that riders share. Each opens a screen of the application, after its installation if necessary. */
export const dynamicLinks = {
  linkBase,

  createLinkTo: () => ({
    club(id: string) {
      const link = `${v2ApiUrl}/share/${DomainObjects.Club}/${id}`;
      const query = queryStr({ route: SignedInRoutes.Club, clubId: id });
      return createDeepLink(`${link}?${query}`, ShareType.Club, DomainObjects.Club, '', { id });
    },

    profile(id: string) {
      const query = queryStr({ route: SignedInRoutes.Profile, profileId: id });
      return createDeepLink(`${linkBase}/profile/${id}?${query}`, ShareType.Profile);
    },

    /** `locationId` is the club of a club post, otherwise the post's author. */
    post(locationId: string, postId: string, postType: PostType) {
      const link = `${v2ApiUrl}/share/${DomainObjects.Post}/${postId}`;
      const query = queryStr({ route: SignedInRoutes.Post, ownerId: locationId, postId, postType });
      const resource = { locationId, postType, postId };
      return createDeepLink(`${link}?${query}`, postType, DomainObjects.Post, '', resource);
    },

    event(id: string) {
      const link = `${v2ApiUrl}/share/${DomainObjects.Event}/${id}`;
      const query = queryStr({ route: SignedInRoutes.EventDetails, eventId: id });
      return createDeepLink(`${link}?${query}`, ShareType.Event, DomainObjects.Event, '', { id });
    },

    /** `controlParams` can give the title, the text and the picture that other applications show with the link. */
    async invite(referrerProfileId: string, referralContext: string, controlParams: Texts = {}) {
      const referral = { referrerProfileId, referralContext };
      const query = queryStr({ route: TabBarRoute.FEED, ...referral });
      const link = `${linkBase}/invite/${referrerProfileId}?${query}`;
      // Invited people have no account yet: Branch keeps the link until the application is installed, and reports who
      // sent it.
      return (await createBranchLink(link, '', ShareType.Invite, { ...controlParams, ...referral })).url;
    },
  }),

  createLinkToRoute(route: SignedInRoutes, params: Texts) {
    return createDeepLink(`${linkBase}/?${queryStr({ route, ...params })}`, 'direct-route');
  },
};

/** Not encoded, because the application reads the values of opened links as they are. */
export function queryStr(params: Texts): string {
  return Object.entries(params)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
}

/**
 * Returns the server's short link, which redirects to Branch's link. Branch attributes the visit and redirects to the
 * long link, which contains the short one as a parameter.
 */
export async function createDeepLink(
  link: string,
  feature: string,
  domainType?: DomainObjects,
  longUrl?: string,
  resourceInfo?: Texts,
): Promise<string> {
  try {
    const { data } = await generateShortShareUrl(link, domainType, longUrl, resourceInfo);
    if (!data) throw new Error('The server returned no short link.');
    const { url } = await createBranchLink(link, data.shortUrl, feature);
    const response = await callFunction('updateShortShareUrl', { longUrl: url, shortUrl: data.shortUrl });
    const updated = response.data as { shortUrl?: string } | null;
    if (!updated?.shortUrl) throw new Error('The short link has no destination yet.');
    return updated.shortUrl;
  } catch (cause) {
    throw new Error(`Unable to generate share url for link: ${link}`, { cause });
  }
}

const deepviews = Object.fromEntries(
  ['ios', 'android', 'desktop', 'ios_passive', 'android_passive'].map((kind) => [
    `$${kind}_deepview`,
    'brumo_default',
  ]),
);

export function createBranchLink(
  link: string,
  shortUrl: string,
  feature: string,
  controlParams: Texts = {},
): Promise<{ url: string }> {
  return branch.createShortLink({
    canonicalIdentifier: 'com.kavrel.brumo',
    canonicalUrl: `${link}&shorturl=${shortUrl}`,
    feature,
    campaign: `${feature}-social-share`,
    channel: 'BrumoApp',
    controlParams: { ...deepviews, ...controlParams },
  });
}
