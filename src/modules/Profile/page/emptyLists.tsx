import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { PostType } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { useToggleTrackingMap } from '@/modules/Tracking/trackingSlice';
import { PrimaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';

interface EmptyListProps {
  isMyProfile: boolean;
}

/** A rider who has written nothing yet. */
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
  return <EmptyList isMyProfile={isMyProfile} kind="Posts" onPress={compose} />;
}

/** A rider who has recorded no ride yet. */
export function EmptyRidesComponent({ isMyProfile }: EmptyListProps) {
  const showTracking = useToggleTrackingMap();
  return <EmptyList isMyProfile={isMyProfile} kind="Rides" onPress={() => showTracking()} />;
}

interface InviteToBeginProps {
  kind: 'Posts' | 'Rides';
  onPress: () => void;
}

const EmptyList = ({ isMyProfile, kind, onPress }: EmptyListProps & InviteToBeginProps) =>
  isMyProfile ? (
    <InviteToBegin kind={kind} onPress={onPress} />
  ) : (
    <Place>
      <Text>{I18n.t(`client.emptyStates.otherUsers.no${kind}MainText`)}</Text>
    </Place>
  );

/** Has the rider begin the first post or ride. */
export const InviteToBegin = ({ kind, onPress }: InviteToBeginProps) => (
  <Place>
    <Text>{I18n.t(`client.emptyStates.loggedInUser.no${kind}MainText`)}</Text>
    <PrimaryButton
      size="md"
      title={I18n.t(`client.emptyStates.loggedInUser.no${kind}ButtonText`)}
      onPress={onPress}
    />
  </Place>
);

const Place = styled(View)({
  flexGrow: 1,
  alignItems: 'center',
  justifyContent: 'center',
  gap: spacing(2),
  padding: spacing(4),
});
const Text = styled(Body)({ marginBottom: 0, textAlign: 'center' });
