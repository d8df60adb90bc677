import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { PopupCardKeys } from '@/model/guidance';
import { ComposeActionButton } from '@/modules/Compose/menu/ComposeActionButton';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useProfile } from '@/shared/profile/useProfile';
import { Disabled } from './Disabled';
import { ProfilePosts } from './ProfilePosts';
import { useDisabledReason } from './useDisabledReason';

/** A rider's page: who they are, what they ride, and what they write. */
export function Profile() {
  const { profileId } = useRoute<RouteProp<SignedInParams, 'Profile' | 'ProfileGate'>>().params;
  const { ownedByMe } = useProfile(profileId, true, false);
  const disabledReason = useDisabledReason(profileId);

  const logVisit = useEffectEvent(() => {
    Analytics.logEvent(Prefixes.SCREEN)
      .loaded(ownedByMe ? 'profile' : 'profile_user')
      .send();
  });
  useEffect(() => logVisit(), []);

  if (disabledReason) return <Disabled reason={disabledReason} profileId={profileId} />;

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
