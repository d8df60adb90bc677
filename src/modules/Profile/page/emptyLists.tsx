/*
 * Says what to show when a rider's list of posts or rides has nothing in it. Both exported
 * components supply the action that starts a first entry and leave the rest to `EmptyRiderList`,
 * which shows owners a text with a button and visitors a text alone. Before a visitor's view
 * claims that a list is empty, the profile must have been loaded.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { PostType } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { useToggleTrackingMap } from '@/modules/Tracking/trackingSlice';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { ContentContainer, StyledSection } from '@/shared/components/layout';
import { ResponseError } from '@/shared/components/ResponseError';
import { useProfile } from '@/shared/profile/useProfile';
import { useFetchProfile } from './useFetchProfile';

interface EmptyListProps {
  profileId: string;
}

/** Shown when a rider has no posts. */
export function EmptyPostsComponent({ profileId }: EmptyListProps) {
  const navigation = useNavigation();
  const compose = () =>
    navigation.navigate(SignedInRoutes.Compose, {
      type: PostType.Post,
      locationId: null,
      disableDuplicatePost: false,
      disableShareableDropdown: false,
      parent: null,
    });
  return <EmptyRiderList profileId={profileId} kind="Posts" onPress={compose} />;
}

/** Shown when a rider has no rides, or doesn't exist. */
export function EmptyRidesComponent({ profileId }: EmptyListProps) {
  const showTracking = useToggleTrackingMap();
  const { initial, fetchError } = useProfile(profileId).profile;
  const reload = useFetchProfile(profileId);
  // Both conditions are needed. If only a refetch failed, the profile is known and the list is
  // really empty; if nothing has failed yet, the profile may still arrive.
  if (initial && fetchError) return <ResponseError error={fetchError} onReload={reload} />;
  return (
    <View style={{ paddingTop: 80 }}>
      <EmptyRiderList profileId={profileId} kind="Rides" onPress={() => showTracking()} />
    </View>
  );
}

/**
 * `kind` becomes part of the translation keys: "Rides" leads to `noRidesMainText` and
 * `noRidesButtonText`. A new kind needs both for owners and the main text for visitors.
 */
interface EmptyRiderListProps extends EmptyListProps {
  kind: 'Posts' | 'Rides';
  /** Starts the rider's first post or ride. */
  onPress: () => void;
}

function EmptyRiderList({ profileId, kind, onPress }: EmptyRiderListProps) {
  const { profile, ownedByMe } = useProfile(profileId);
  // Comes before the check of `initial`, so owners can start a first entry even while their
  // profile is loading.
  if (ownedByMe)
    return (
      <StyledSection transparent alignItems="center">
        <EmptyStateMainText centered mainText={I18n.t(`client.emptyStates.loggedInUser.no${kind}MainText`)} />
        <PrimaryButton
          size="md"
          title={I18n.t(`client.emptyStates.loggedInUser.no${kind}ButtonText`)}
          onPress={onPress}
        />
      </StyledSection>
    );
  // The server also has no posts of a rider who doesn't exist.
  if (profile.initial) return null;
  return (
    <ContentContainer>
      <EmptyStateMainText centered mainText={I18n.t(`client.emptyStates.otherUsers.no${kind}MainText`)} />
    </ContentContainer>
  );
}
