import type { ReactNode } from 'react';
import type { AccountTypeKeys } from '@/model/community';

/** Where a rider was followed. */
export enum ScreenName {
  POST = 'post',
  COMMENT = 'comment',
}

export interface InteractiveUsernameProps {
  profileId: string;
  username?: string;
  accountTypes?: readonly AccountTypeKeys[];
  ownedByMe?: boolean;
  disabled?: boolean;
  screenName: ScreenName;
  followButtonVisible?: boolean;
  isFollowing?: boolean;
}

/** A rider's name, which opens their profile, with their badge and what follows them. */
export function InteractiveUsername(_props: InteractiveUsernameProps): ReactNode {
  return null;
}
