import { createContext, type ReactNode, useContext } from 'react';
import { domainActionCreators } from '@/store/domain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type BlockedProfiles, useBlockedProfiles } from './useBlockedProfiles';

export const blockedProfilesContext = createContext<BlockedProfiles>({
  youBlocked: [],
  blockedYou: [],
  both: [],
  block: async () => {},
  unblock: async () => {},
});

export const useBlockedProfilesContext = () => useContext(blockedProfilesContext);

/** Riders who block each other do not see each other: the posts leave the store, and screens ask here. */
export function BlockedProfilesProvider({ children }: { readonly children: ReactNode }) {
  const dispatch = useAppDispatch();
  const profileId = useAppSelector(({ myProfile }) => myProfile._id);
  const blocked = useBlockedProfiles(profileId, (both) => {
    dispatch(domainActionCreators.post.blocksUpdated(both));
  });
  return <blockedProfilesContext.Provider value={blocked}>{children}</blockedProfilesContext.Provider>;
}
