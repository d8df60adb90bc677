import type { Club, ClubEntry, ClubUser } from '@/model/records';
import {
  approveInvite,
  banMember,
  declineInvite,
  demoteMember,
  promoteMember,
  unbanMember,
} from '../commands';

/** What managers can do with the riders of a club. */
export enum UserContextOptions {
  PROMOTE = 'PROMOTE',
  DEMOTE = 'DEMOTE',
  BAN = 'BAN',
  UNBAN = 'UNBAN',
  APPROVE_INVITE = 'APPROVE_INVITE',
  DECLINE_INVITE = 'DECLINE_INVITE',
}

interface MemberStatus {
  readonly isOwner: boolean;
  readonly isModerator: boolean;
  /** Whether it is the manager's own row. */
  readonly isMe: boolean;
}

/** The actions of a list that a manager can take on one of its riders. The owner has none. */
export function actionsFor(
  { isOwner, isModerator, isMe }: MemberStatus,
  actions: readonly UserContextOptions[],
): readonly UserContextOptions[] {
  const { PROMOTE, DEMOTE, BAN } = UserContextOptions;
  if (isOwner) return [];
  return (
    actions
      .map((action) => (action === PROMOTE && isModerator ? DEMOTE : action))
      // Managers must not ban themselves by accident.
      .filter((action) => action !== BAN || !isMe)
  );
}

interface MemberAction {
  /** Translation keys of the menu entry and of the success message. */
  readonly label: string;
  readonly success: string;
  readonly isDestructive?: boolean;
  /** `me` is the manager. */
  readonly send: (rider: ClubEntry, club: Club, me: ClubUser) => Promise<void>;
}

export const memberActions = {
  PROMOTE: {
    label: 'promoteModerator',
    success: 'promoteMemberSuccess',
    send: (rider, club) => promoteMember(rider, club._id),
  },
  DEMOTE: {
    label: 'demoteModerator',
    success: 'demoteMemberSuccess',
    send: (rider, club) => demoteMember(rider, club._id),
  },
  BAN: {
    label: 'banUser',
    success: 'banMember',
    isDestructive: true,
    send: (rider, club) => banMember(rider, club._id),
  },
  UNBAN: {
    label: 'unbanUser',
    success: 'unbanMember',
    send: (rider, club) => unbanMember(rider, club._id),
  },
  APPROVE_INVITE: {
    label: 'approveInvite',
    success: 'approveInviteSuccess',
    send: approveInvite,
  },
  DECLINE_INVITE: {
    label: 'declineInvite',
    success: 'declineInviteSuccess',
    isDestructive: true,
    send: (rider, club, me) => declineInvite(rider, club, me, false),
  },
} as const satisfies Readonly<Record<UserContextOptions, MemberAction>>;
