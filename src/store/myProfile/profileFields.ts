import { type ProfileChanges, saveProfile } from '@/api/profiles';
import type { RiderProfile } from '@/model/records';
import type { Choice } from '../choices';
import { actionCreators } from './profileSlice';

/**
 * Fields of the signed-in rider's profile that the rider changes together. Not for the gallery, which the server goes on
 * changing by itself.
 */
export const profileFields = (...names: readonly (keyof RiderProfile)[]): Choice<Partial<RiderProfile>> => ({
  subject: `profile:${names}`,
  read: ({ myProfile }) => Object.fromEntries(names.map((name) => [name, myProfile[name]])),
  show: (values) => actionCreators.updateMyProfile(values),
  send: (values) => saveProfile(toChanges(values)),
});

/** Of riding styles the server wants to know the ids only. */
const toChanges = ({ ridingStyles, ...values }: Partial<RiderProfile>): ProfileChanges =>
  ridingStyles ? { ...values, ridingStyles: ridingStyles.map(({ _id }) => _id) } : values;
