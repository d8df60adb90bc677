import { logger } from '@/core/logger';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';

/** The screen that shows a record of that kind, where a post's card may lead to it. */
export function mapDomainToRoute(domain: DomainObjects): SignedInRoutes.EventDetails | undefined {
  if (domain === DomainObjects.Event) return SignedInRoutes.EventDetails;
  logger.warn(`[mapDomainToRoute] unhandled case: ${domain}`);
  return undefined;
}

/** What that screen has to know of the record. */
export function mapDomainToParams(domain: DomainObjects, { entityId }: { entityId: string }) {
  if (domain === DomainObjects.Event) return { eventId: entityId, origin: 'Post' };
  logger.warn(`[mapDomainToParams] unhandled case: ${domain}`);
  return {};
}
