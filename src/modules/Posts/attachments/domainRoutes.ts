import { logger } from '@/core/logger';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';

/** The screen for a type of record, if cards may link to it. */
export function mapDomainToRoute(domain: DomainObjects): SignedInRoutes.EventDetails | undefined {
  if (domain === DomainObjects.Event) return SignedInRoutes.EventDetails;
  logger.warn(`[mapDomainToRoute] unhandled case: ${domain}`);
  return undefined;
}

/** The params of that screen. */
export function mapDomainToParams(domain: DomainObjects, { entityId }: { entityId: string }) {
  if (domain === DomainObjects.Event) return { eventId: entityId, origin: 'Post' };
  logger.warn(`[mapDomainToParams] unhandled case: ${domain}`);
  return {};
}
