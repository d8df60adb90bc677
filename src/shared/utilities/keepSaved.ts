import { correctOlderReads, withFields } from '@/api/ownWrites';
import type { MediaGallery } from '@/model/records';
import { withoutNulls } from '@/store/replaceNulls';
import { mergeGallery } from '../media/mergeGallery';
import { changedFields } from './changedFields';

interface WithGallery {
  readonly mediaGallery?: MediaGallery | null;
}

/**
 * To be called when the server has accepted a changed record: an older response brings nothing back that the rider has
 * changed, from `before` to `saved`. What else it contains is stored, such as pictures that are processed by now.
 */
export function keepSaved<Kind extends WithGallery>(
  id: string,
  before: Partial<Kind>,
  saved: Partial<Kind>,
): void {
  const { mediaGallery, ...changes } = changedFields(saved, before);
  void correctOlderReads(id, (received: WithGallery) => {
    const corrected = withFields(received, changes);
    if (!mediaGallery || !Object.hasOwn(received, 'mediaGallery')) return corrected;
    const media = mergeGallery(mediaOf(before), mediaOf(saved), mediaOf(received));
    return { ...corrected, mediaGallery: { ...received.mediaGallery, media } };
  });
}

/** A response may contain nulls. */
const mediaOf = ({ mediaGallery }: WithGallery) => withoutNulls(mediaGallery?.media);
