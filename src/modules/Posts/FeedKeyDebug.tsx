import { useMyProfile } from '@/shared/profile/useMyProfile';
import { BodyTiny } from '@/shared/typography';
import { CARD_INSET } from './ItemWrapper';

/** Shows administrators which feeds a post comes from. */
export function FeedKeyDebug({ feedKeys = [] }: { feedKeys?: readonly string[] }) {
  const { _id, isAdmin } = useMyProfile();
  if (!isAdmin) return null;
  return (
    <BodyTiny color="lightGray" style={{ paddingHorizontal: CARD_INSET }}>
      {feedKeys.map((key) => key.replace(`:${_id}`, '')).join(' ')}
    </BodyTiny>
  );
}
