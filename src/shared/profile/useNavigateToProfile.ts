import { useNavigation } from '@react-navigation/native';
import { createAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import { SignedInRoutes } from '@/model/routes';
import { useAppStore } from '@/store/hooks';

/** Returns a function that opens a rider's profile, and tells the server about the visit. Rows of lists do not. */
export function useNavigateToProfile(profileId: string): () => void {
  const navigation = useNavigation();
  const { getState } = useAppStore();
  return () => {
    navigation.navigate(SignedInRoutes.ProfileGate, { profileId });
    // Read only now: lists have many of these links.
    if (profileId === getState().myProfile._id) return;
    // The error has been logged already, and the profile opens all the same.
    createAction(ActionTypes.VISIT_PROFILE, { profileId }).catch(() => {});
  };
}
