import { saveProfile } from '@/api/profiles';
import { sendInOrder } from '@/api/sendInOrder';
import type { RiderProfile } from '@/model/records';
import type { OptimisticUpdate } from '../optimisticUpdate';
import { actionCreators } from './profileSlice';

/**
 * Fields of the signed-in rider's profile that the rider changes together. Not for the gallery, which the server goes on
 * changing by itself.
 */
export const profileFields = (
  ...names: readonly (keyof RiderProfile)[]
): OptimisticUpdate<Partial<RiderProfile>> => ({
  subject: `profile:${names}`,
  read: ({ myProfile }) => Object.fromEntries(names.map((name) => [name, myProfile[name]])),
  show: (values) => actionCreators.updateMyProfile(values),
  send: (values) => sendInOrder(`profile:${names}`, () => saveProfile(toChanges(values))),
});

/** Of the riding styles' records, the server wants to know what names them. */
const toChanges = ({ ridingStyles, ...values }: Partial<RiderProfile>): Partial<RiderProfile> =>
  ridingStyles ? { ...values, ridingStyles: ridingStyles.map(({ _id, style }) => ({ _id, style })) } : values;
