import type { ReactNode } from 'react';
import { RiderFacts } from './RiderFacts';
import { RiderName } from './RiderName';
import { RiderRow } from './RiderRow';
import type { RiderSummary } from './RiderSummary';
import { RidersFollowButton } from './RidersFollowButton';
import { useIsMyProfile } from './useMyProfile';

interface RiderItemProps {
  rider: RiderSummary;
  /** Leaves out the place. */
  isMinimal?: boolean;
  /** Opens the profile by default. */
  onPress?: () => void;
  /** Shown at the row's right end. */
  action?: ReactNode;
}

/** A rider in a list. */
export const RiderItem = ({ rider, isMinimal, ...row }: RiderItemProps) => (
  <RiderRow {...row} profileId={rider._id} picture={rider.profilePhotoUrl}>
    <RiderName rider={rider} />
    <RiderFacts rider={rider} isMinimal={isMinimal} />
  </RiderRow>
);

interface RiderItemFollowProps extends Omit<RiderItemProps, 'action'> {
  disableFollowBtn?: boolean;
  onFollow?: (tap: { isFollowing: boolean; profileId: string }) => void;
}

/** A rider in a list, with a follow button unless it is the signed-in rider. */
export function RiderItemFollow({ disableFollowBtn, onFollow, ...item }: RiderItemFollowProps) {
  const { _id, username } = item.rider;
  const canFollow = !useIsMyProfile(_id) && !disableFollowBtn;
  return (
    <RiderItem
      {...item}
      action={canFollow && <RidersFollowButton profileId={_id} username={username} onFollow={onFollow} />}
    />
  );
}
