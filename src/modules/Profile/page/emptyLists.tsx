import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { PostType } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { useToggleTrackingMap } from '@/modules/Tracking/trackingSlice';
import { PrimaryButton } from '@/shared/components/buttons';
import { EmptyState } from '@/shared/components/EmptyState';

interface EmptyListProps {
  isMyProfile: boolean;
}

/** Shown when a rider has no posts. */
export function EmptyPosts({ isMyProfile }: EmptyListProps) {
  const navigation = useNavigation();
  const compose = () =>
    navigation.navigate(SignedInRoutes.Compose, {
      type: PostType.Post,
      locationId: null,
      disableDuplicatePost: false,
      disableShareableDropdown: false,
      parent: null,
    });
  return <NothingOfRider isMyProfile={isMyProfile} kind="Posts" onPress={compose} />;
}

/** Shown when a rider has no rides. */
export function EmptyRidesComponent({ isMyProfile }: EmptyListProps) {
  const showTracking = useToggleTrackingMap();
  return <NothingOfRider isMyProfile={isMyProfile} kind="Rides" onPress={() => showTracking()} />;
}

const icons = { Posts: IconNames.Pencil, Rides: IconNames.Tracking };

interface InviteToBeginProps {
  kind: 'Posts' | 'Rides';
  onPress: () => void;
}

const NothingOfRider = ({ isMyProfile, kind, onPress }: EmptyListProps & InviteToBeginProps) =>
  isMyProfile ? (
    <InviteToBegin kind={kind} onPress={onPress} />
  ) : (
    <EmptyState icon={icons[kind]} text={I18n.t(`client.emptyStates.otherUsers.no${kind}MainText`)} />
  );

/** A button that starts the rider's first post or ride. */
export const InviteToBegin = ({ kind, onPress }: InviteToBeginProps) => (
  <EmptyState icon={icons[kind]} text={I18n.t(`client.emptyStates.loggedInUser.no${kind}MainText`)}>
    <PrimaryButton
      size="md"
      title={I18n.t(`client.emptyStates.loggedInUser.no${kind}ButtonText`)}
      onPress={onPress}
    />
  </EmptyState>
);
