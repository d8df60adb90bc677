/*
 * Takes a rider's id from the route and decides which of three pages to show. A disabled reason
 * replaces everything; an error without any posts leaves the header alone in a scroll view;
 * otherwise the list of posts is shown, with the header as its first part. The error is passed
 * down in both of the latter cases, and owners also get the compose button and a popup card.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { PopupCardKeys } from '@/model/guidance';
import { ComposeActionButton } from '@/modules/Compose/menu/ComposeActionButton';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useProfile } from '@/shared/profile/useProfile';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { useAppSelector } from '@/store/hooks';
import { Disabled } from './Disabled';
import { ProfileHeader } from './ProfileHeader';
import { ProfilePosts, postsNamespace } from './ProfilePosts';
import { useDisabledReason } from './useDisabledReason';
import { useProfileError } from './useProfileError';

/** A rider's profile with their posts. */
export function Profile() {
  const { profileId } = useRoute<RouteProp<SignedInParams, 'Profile' | 'ProfileGate'>>().params;
  const { ownedByMe, loading } = useProfile(profileId, true, false);
  useLoadingToast(loading);
  const disabledReason = useDisabledReason(profileId);
  const error = useProfileError(profileId);
  // Selects a boolean, so more posts arriving don't render the page again. A feed that doesn't
  // exist yet counts as having none.
  const hasPosts = useAppSelector(({ feed }) => Boolean(feed[postsNamespace(profileId)]?.keys.length));

  useScreenView(ownedByMe ? 'profile' : 'profile_user');

  // Has to stay below all hooks, since the reason can come and go between renders. The screen view
  // above is therefore logged for disabled profiles too.
  if (disabledReason) return <Disabled reason={disabledReason} profileId={profileId} />;

  return (
    <ThemedBackground>
      {error && !hasPosts ? (
        // The list of posts would only repeat the error.
        <ScrollView>
          <ProfileHeader profileId={profileId} error={error} />
        </ScrollView>
      ) : (
        <ProfilePosts profileId={profileId} error={error} />
      )}
      {ownedByMe && (
        <>
          <ComposeActionButton />
          <ConsumablePopupCard loadKey={PopupCardKeys.PROFILE_SCREEN_ONBOARDING} profileId={profileId} />
        </>
      )}
    </ThemedBackground>
  );
}
