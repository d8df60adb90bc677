/** Looks for riders and invites them to an event. */
export const InviteUsersList = () => null;
