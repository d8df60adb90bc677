/*
 * Renders matched riders with a follow button and counts each follow or unfollow by the source of
 * the match.
 */
import { Analytics, Prefixes } from '@/core/analytics';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { RiderItemFollow } from '@/shared/profile/RiderItem';
import type { RiderSummary } from '@/shared/profile/RiderSummary';

interface MatchProps {
  rider: RiderSummary;
  source: 'device' | 'facebook';
}

/** A rider who was found among the contacts, with a follow button. */
export function Match({ rider, source }: MatchProps) {
  // The hook is called in each render before anything can return, so the order of hooks stays the
  // same.
  if (useIsBlocked(rider._id)) return null;
  return (
    <RiderItemFollow
      rider={rider}
      onFollow={({ isFollowing }) => {
        // `isFollowing` is the state before the tap: a rider already followed is being unfollowed.
        // With the source `device`, the event is `from_contacts_device`.
        const prefix = isFollowing ? Prefixes.UNFOLLOW : Prefixes.FOLLOW;
        Analytics.logEvent(prefix)[`from_contacts_${source}`]().send();
      }}
    />
  );
}

/**
 * Renders all riders at once, for use inside a list header.
 */
export const Matches = ({
  riders,
  source,
}: { riders: readonly RiderSummary[] } & Pick<MatchProps, 'source'>) =>
  riders.map((rider) => <Match key={rider._id} rider={rider} source={source} />);
