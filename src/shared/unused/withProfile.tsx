import { type ComponentType, memo } from 'react';
import type { Profile } from '@/model/records';
import { useMyProfile } from '@/shared/profile/useMyProfile';

/** Passes the signed-in rider's profile to a component as `myProfile`. */
export function withProfile<Props extends object>(Component: ComponentType<Props & { myProfile: Profile }>) {
  return memo((props: Props) => <Component {...props} myProfile={useMyProfile()} />);
}
