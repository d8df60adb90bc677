import { saveProfile } from '@/api/profiles';
import type { RiderProfile, RidingStyle } from '@/model/records';
import type { Choice } from '../choices';
import { actionCreators } from './profileSlice';

/**
 * One field of the signed-in rider's profile, as the rider changes it. Not for the gallery, which the server goes on
 * changing by itself.
 */
export const profileField = <Name extends keyof RiderProfile>(name: Name): Choice<RiderProfile[Name]> => ({
  subject: `profile:${name}`,
  read: ({ myProfile }) => myProfile[name],
  show: (value) => actionCreators.updateMyProfile({ [name]: value }),
  send: (value) => saveProfile({ [name]: name === 'ridingStyles' ? idsOf(value) : value }),
});

/** Of riding styles the server wants to know the ids only. */
const idsOf = (styles: unknown) => (styles as readonly RidingStyle[]).map(({ _id }) => _id);
