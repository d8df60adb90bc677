import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { PopupCardKeys } from '@/model/guidance';
import { ComposeActionButton } from '@/modules/Compose/menu/ComposeActionButton';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useTimeout } from '@/shared/hooks/useTimeout';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useProfile } from '@/shared/profile/useProfile';
import { Disabled, DisabledReason } from './Disabled';
import { ProfilePosts } from './ProfilePosts';

/** After so many milliseconds without an answer, a rider counts as unknown. */
const PATIENCE_MS = 5_000;

/** A rider's page: who they are, what they ride, and what they write. */
export function Profile() {
  const { profileId } = useRoute<RouteProp<SignedInParams, 'Profile' | 'ProfileGate'>>().params;
  const { profile, ownedByMe } = useProfile(profileId, true, false);
  const [isUnknown, setIsUnknown] = useState(false);
  useTimeout(() => setIsUnknown(!profile._id), PATIENCE_MS);

  const logVisit = useEffectEvent(() => {
    Analytics.logEvent(Prefixes.SCREEN)
      .loaded(ownedByMe ? 'profile' : 'profile_user')
      .send();
  });
  useEffect(() => logVisit(), []);

  const { youBlocked, blockedYou } = useBlockedProfilesContext();
  const isAmong = (riders: typeof youBlocked) => riders.some(({ _id }) => _id === profileId);
  const reason =
    (isAmong(youBlocked) && DisabledReason.BLOCKED_BY_ME) ||
    (isAmong(blockedYou) && DisabledReason.NOT_FOUND) ||
    (profile.isDeleted && DisabledReason.DELETED) ||
    (isUnknown && DisabledReason.NOT_FOUND);
  if (reason) return <Disabled reason={reason} profileId={profileId} />;

  return (
    <ThemedBackground>
      <ProfilePosts profileId={profileId} />
      {ownedByMe && (
        <>
          <ComposeActionButton />
          <ConsumablePopupCard loadKey={PopupCardKeys.PROFILE_SCREEN_ONBOARDING} profileId={profileId} />
        </>
      )}
    </ThemedBackground>
  );
}
