import type { Club } from '@/model/records';

/** Some clubs show their member list to members only. */
export const canSeeMembers = ({ isListPrivate }: Pick<Club, 'isListPrivate'>, isMember: boolean): boolean =>
  isMember || !isListPrivate;
