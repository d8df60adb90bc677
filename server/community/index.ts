import type { Services } from '../core/services';
import { Random } from '../pictures/random';
import { riderId } from './ids';
import { makeChats } from './makeChats';
import { makeClubs } from './makeClubs';
import { makeEvents } from './makeEvents';
import { makeNotifications } from './makeNotifications';
import { makePosts } from './makePosts';
import { demonstrationRiders, makeFollows, makeRiders } from './makeRiders';

export { demonstrationRiders } from './makeRiders';

/**
 * Creates the demonstration community: riders and what they do, dated relative to `today`. The texts are in
 * `content`; who follows and likes whom is random, but the same each time.
 */
export function makeCommunity(services: Services, today: number): void {
  const random = new Random('community');
  makeRiders(services, today, random);
  makeFollows(services, today);
  makeClubs(services, today, random);
  makeEvents(services, today, random);
  makePosts(services, today, random);
  makeChats(services, today);
  for (const { rider } of demonstrationRiders) makeNotifications(services, today, riderId(rider));
}
