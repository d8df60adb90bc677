import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { PostType } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { useToggleTrackingMap } from '@/modules/Tracking/trackingSlice';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyState } from '@/shared/components/EmptyState';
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
  if (initial && fetchError) return <ResponseError error={fetchError} onReload={reload} />;
  return <EmptyRiderList profileId={profileId} kind="Rides" onPress={() => showTracking()} />;
}

const icons = { Posts: IconNames.Pencil, Rides: IconNames.Tracking };

interface FirstItemPromptProps {
  kind: 'Posts' | 'Rides';
  onPress: () => void;
}

function EmptyRiderList({ profileId, kind, onPress }: EmptyListProps & FirstItemPromptProps) {
  const { profile, ownedByMe } = useProfile(profileId);
  if (ownedByMe) return <FirstItemPrompt kind={kind} onPress={onPress} />;
  // The server also has no posts of a rider who doesn't exist.
  if (profile.initial) return null;
  return <EmptyState icon={icons[kind]} text={I18n.t(`client.emptyStates.otherUsers.no${kind}MainText`)} />;
}

/** Shown instead of an empty list: a button that starts the rider's first post or ride. */
export const FirstItemPrompt = ({ kind, onPress }: FirstItemPromptProps) => (
  <EmptyState icon={icons[kind]} text={I18n.t(`client.emptyStates.loggedInUser.no${kind}MainText`)}>
    <PrimaryButton
      size="md"
      title={I18n.t(`client.emptyStates.loggedInUser.no${kind}ButtonText`)}
      onPress={onPress}
    />
  </EmptyState>
);
