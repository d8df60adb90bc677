import { createContext, type ReactNode, useContext } from 'react';
import { domainActionCreators } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { useMyProfileId } from '../useMyProfile';
import { type BlockedProfiles, useBlockedProfiles } from './useBlockedProfiles';

export const blockedProfilesContext = createContext<BlockedProfiles>({
  youBlocked: [],
  blockedYou: [],
  both: [],
  block: async () => {},
  unblock: async () => {},
});

export const useBlockedProfilesContext = () => useContext(blockedProfilesContext);

/**
 * Hides blocked riders, and those who have blocked this one: removes their posts from the store, and lets screens check
 * for them.
 */
export function BlockedProfilesProvider({ children }: { readonly children: ReactNode }) {
  const dispatch = useAppDispatch();
  const profileId = useMyProfileId();
  const blocked = useBlockedProfiles(profileId, (both) => {
    dispatch(domainActionCreators.post.blocksUpdated(both));
  });
  return <blockedProfilesContext.Provider value={blocked}>{children}</blockedProfilesContext.Provider>;
}
