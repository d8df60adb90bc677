/*
 * Shows the clubs of the rider whose id is in the route, by handing that id to `MyClubs`. The
 * profile is read for the header's title only, so the list does not wait for it.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useProfile } from '@/shared/profile/useProfile';
import { truncateHeader } from '@/shared/utilities/names';
import { MyClubs } from './MyClubs';

type ClubsListScreenProps = NativeStackScreenProps<SignedInParams, 'ClubsList'>;

/** A rider's clubs. */
export function ClubsListScreen({ route, navigation }: ClubsListScreenProps) {
  const { profileId } = route.params;
  // When a link opens this screen, the profile has not been loaded yet.
  const { username } = useProfile(profileId, true).profile;
  // The title is empty until the name is known, and is set again when `username` arrives.
  useLayoutEffect(
    () => navigation.setOptions({ title: username ? `${truncateHeader(username)}'s clubs` : '' }),
    [navigation, username],
  );
  return (
    <ThemedBackground>
      <MyClubs profileId={profileId} />
    </ThemedBackground>
  );
}
