import type { ProfileSummary, RidingStyle } from '@/model/records';

/** The data of a rider in a list. */
export interface RiderSummary extends Omit<ProfileSummary, 'avatarUrl'> {
  readonly profilePhotoUrl?: string;
  readonly ridingStyles?: readonly (RidingStyle | string)[];
}
