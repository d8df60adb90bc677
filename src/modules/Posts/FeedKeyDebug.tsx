import { useMyProfile } from '@/shared/profile/useMyProfile';
import { BodyTiny } from '@/shared/typography';

/** Shows administrators which feeds a post comes from. */
export function FeedKeyDebug({ feedKeys = [] }: { feedKeys?: readonly string[] }) {
  const { _id, isAdmin } = useMyProfile();
  if (!isAdmin) return null;
  return <BodyTiny color="lightGray">{feedKeys.map((key) => key.replace(`:${_id}`, '')).join(' ')}</BodyTiny>;
}
