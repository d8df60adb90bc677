import type { Store } from '@reduxjs/toolkit';
import type { SagaIterator } from 'redux-saga';
import { getContext } from 'redux-saga/effects';
import { withFields } from '@/api/ownWrites';
import { saveProfile } from '@/api/profiles';
import { sendInOrder } from '@/api/sendInOrder';
import type { RiderProfile } from '@/model/records';
import { type OptimisticUpdate, showConfirmed } from '../optimisticUpdate';
import type { RootState } from '../state';
import { actionCreators } from './profileSlice';

/**
 * An optimistic update of one or more fields of the own profile. Not for the gallery, which the server also changes
 * on its own.
 */
export const profileUpdate = (
  ...names: readonly (keyof RiderProfile)[]
): OptimisticUpdate<Partial<RiderProfile>> => ({
  subject: `profile:${names}`,
  read: ({ myProfile }) => Object.fromEntries(names.map((name) => [name, myProfile[name]])),
  show: (values) => actionCreators.updateMyProfile(values),
  inRecord: { id: ({ myProfile }) => myProfile._id, change: withFields },
  send: (values) => sendInOrder(`profile:${names}`, () => saveProfile(toChanges(values))),
});

/** The server only needs the id and the name of each riding style. */
const toChanges = ({ ridingStyles, ...values }: Partial<RiderProfile>): Partial<RiderProfile> =>
  ridingStyles ? { ...values, ridingStyles: ridingStyles.map(({ _id, style }) => ({ _id, style })) } : values;

/** Protects what the server has just accepted from an older response with the whole profile. */
export function* showConfirmedFields(fields: Partial<RiderProfile>): SagaIterator {
  const store: Store<RootState> = yield getContext('store');
  showConfirmed(store, profileUpdate(...(Object.keys(fields) as (keyof RiderProfile)[])), fields);
}
