import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';

/** Takes the place of an event that is gone, or whose organiser and this rider don't see each other any more. */
export const EventNotFound = () => (
  <NotFoundBanner message={I18n.t('client.components.responseErrors.404', { domain: DomainObjects.Event })} />
);
