/*
 * Pins and unpins posts, and lists the pinned ones for a club or for the feeds outside clubs. A
 * pin is a field of the post itself, written with `changePost`, and whether it still counts is
 * decided on reading. The club id selects the scope: `undefined` stands for posts without a club,
 * whose pins need an administrator instead of a club permission.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { Permissions } from '../../src/model/community';
import type { Post } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import type { Feature, RiderRequest } from '../core/feature';
import { showPage } from '../core/paging';
import type { Services } from '../core/services';
import { requireActiveClub } from './clubAccess';
import { membersOf, notifyClub } from './clubMembers';
import { checkAdmin, findPost } from './posts';
import { changePost, routeTo } from './publishPosts';
import { postsFor, timeOf } from './visiblePosts';

/** Posts pinned to the top of a club or of everybody's feeds. */
export const pinnedPosts: Feature = {
  requests: {
    'GET api/v2/posts/pinned': (request) => pinned(request, undefined),
    'GET api/v2/clubs/:id/pinned': (request) => pinned(request, request.param('id')),
  },
  commands: {
    [ActionTypes.PIN_POST]: (data, { rider, services }) => {
      const post = findPost(services, data);
      const { id, ownerId, locationId } = post;
      // Has to come before the loop, which already takes the pin from the club's present post.
      checkCanPin(services, rider, locationId);
      // A club has one pinned post at most: the new one replaces the old one.
      if (locationId)
        for (const other of services.tables.posts.filter((other) => isPinned(services, other, locationId)))
          changePost(services, other.id, { pinned: undefined });
      // If this post was pinned before, the loop has just cleared it and it is pinned anew.
      // `expiresAt: null` means that the pin doesn't run out.
      changePost(services, id, { pinned: { isPinned: true, expiresAt: null, maxImpressions: null } });
      // Outside clubs, earlier pins stay in place and nobody is notified.
      if (!locationId) return;
      const others = membersOf(services, locationId).filter((member) => member !== rider);
      notifyClub(services, requireActiveClub(services, locationId, rider), others, {
        author: ownerId,
        key: 'clubs.pinned',
        data: { authorName: services.tables.profiles.get(ownerId)?.username ?? '' },
        route: SignedInRoutes.Post,
        params: routeTo(post),
        channels: [channels.club.posts(locationId)],
      });
    },

    [ActionTypes.UNPIN_POST]: (data, { rider, services }) => {
      const { id, ownerId, locationId } = findPost(services, data);
      // Authors may unpin their own posts outside clubs. In a club even the author needs the
      // permission.
      if (locationId || ownerId !== rider) checkCanPin(services, rider, locationId);
      changePost(services, id, { pinned: undefined });
    },
  },
};

function pinned({ rider, query, services }: RiderRequest, club: string | undefined) {
  const visible = postsFor(services, rider);
  const found = services.tables.posts.filter(
    (post) => isPinned(services, post, club) && visible.isListed(post),
  );
  return showPage(query, found, { time: timeOf, show: (post) => visible.show(post) });
}

/**
 * A missing or null expiry counts as infinite. The comparison is strict: a pin with `expiresAt`
 * 5,000 is gone when the clock reads 5,000.
 */
const isPinned = ({ now }: Services, { locationId, pinned: sticky }: Post, club: string | undefined) =>
  sticky?.isPinned === true && locationId === club && (sticky.expiresAt ?? Infinity) > now();

function checkCanPin(services: Services, rider: string, club: string | undefined): void {
  if (club) requireActiveClub(services, club, rider, Permissions.pinPost);
  else checkAdmin(services, rider);
}
