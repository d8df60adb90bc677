import { I18n } from '@/localization';
import type { Event } from '@/model/records';
import { RetryRow } from '@/modules/Posts/RetryRow';
import { unsentOf } from './eventPictures';
import { useEventPictureUpload } from './useEventPictureUpload';

/** A message below an event's pictures that some could not be uploaded. Pressed, it retries. */
export function UnsentPictures({ event }: { event: Event }) {
  const sendPictures = useEventPictureUpload();
  if (!unsentOf(event).some(({ hasFailed }) => hasFailed)) return null;
  return (
    <RetryRow
      text={I18n.t('client.newsFeedTab.errors.unsentMedia')}
      onPress={() => void sendPictures(event.id)}
    />
  );
}
