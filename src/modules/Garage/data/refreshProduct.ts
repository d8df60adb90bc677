import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone } from '@/api/command';
import { actionCreators } from '@/store/domain/entityStore';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { RootState } from '@/store/state';
import { fetchProduct } from './garageRequests';
import { domainNamespace, type GarageSection } from './garageSection';
import { mergeLocalChanges } from './mergeLocalChanges';

/**
 * Fetches a product of the rider's garage again that the store has, and the summary of the garage in their profile. One
 * that another device has deleted disappears from all lists, but not a new one: the server may not have it yet.
 */
export async function refreshProduct(
  { getState, dispatch }: Store<RootState>,
  section: GarageSection,
  productId: string,
): Promise<void> {
  const { profileId, productType } = section;
  const namespace = domainNamespace(section);
  const find = () => getState().domain[namespace]?.[productId];
  const update = actionCreators.updateSingleEntity(namespace);
  if (!find()) return;
  dispatch(myProfile.requestMyProfile());
  try {
    const { data } = await fetchProduct(productType)({ profileId, productId });
    dispatch(update(productId, mergeLocalChanges(data, find())));
  } catch (error) {
    if (!isAlreadyGone(error)) throw error;
    // The server has set the time.
    if (find()?.createdAt) dispatch(update(productId, { isDeleted: true }));
  }
}
