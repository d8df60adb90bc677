import type { ProfileSummary, RidingStyle } from '@/model/records';

/** The data of a rider in a list. */
export interface RiderSummary extends Omit<ProfileSummary, 'avatarUrl'> {
  readonly profilePhotoUrl?: string;
  readonly ridingStyles?: readonly (RidingStyle | string)[];
}

/** Converts a search result to the record that rows of riders take. */
export const toRider = ({
  avatarUrl: profilePhotoUrl,
  ...rider
}: ProfileSummary & Pick<RiderSummary, 'ridingStyles'>): RiderSummary => ({ ...rider, profilePhotoUrl });
