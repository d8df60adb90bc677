import { useNavigation } from '@react-navigation/native';
import { createAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import { SignedInRoutes } from '@/model/routes';
import { useAppStore } from '@/store/hooks';

/** Gives what opens a rider's profile. Other riders get to know who visits them. */
export function useNavigateToProfile(profileId: string): () => void {
  const navigation = useNavigation();
  const { getState } = useAppStore();
  return () => {
    navigation.navigate(SignedInRoutes.ProfileGate, { profileId });
    if (profileId === getState().myProfile._id) return;
    // The failure has been reported, and the profile is open all the same.
    createAction(ActionTypes.VISIT_PROFILE, { profileId }).catch(() => {});
  };
}
