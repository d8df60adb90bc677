import type { ComponentType } from 'react';
import type { ClubUser } from '@/model/records';
import { Title4 } from '@/shared/typography';

export interface UserListItemProps<User extends ClubUser = ClubUser> {
  user: User;
  /** Stands at the row's right end, except for the owner. */
  ComponentRight?: ComponentType<{ user: User }>;
  isOwner?: boolean;
  isModerator?: boolean;
}

/** A rider, as clubs know them, in a row that leads to the profile. */
export const UserListItem = <User extends ClubUser>({ user }: UserListItemProps<User>) => (
  <Title4>{user.userName}</Title4>
);
