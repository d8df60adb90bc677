import { StackActions, useNavigation } from '@react-navigation/native';
import { SignedInRoutes } from '@/model/routes';

/** Returns a function that replaces the screen with the club. */
export function useVisitClub(clubId: string): () => void {
  const navigation = useNavigation();
  return () => navigation.dispatch(StackActions.replace(SignedInRoutes.Club, { clubId }));
}
