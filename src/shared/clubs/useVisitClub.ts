import { StackActions, useNavigation } from '@react-navigation/native';
import { SignedInRoutes } from '@/model/routes';

/** Returns a function that replaces the screen with the club, or goes back if the rider came from there. */
export function useVisitClub(clubId: string): () => void {
  const navigation = useNavigation();
  return () => {
    const { index = 0, routes = [] } = navigation.getState() ?? {};
    const previous = routes[index - 1];
    const params = previous?.params as { clubId?: string } | undefined;
    if (previous?.name === SignedInRoutes.Club && params?.clubId === clubId) navigation.goBack();
    else navigation.dispatch(StackActions.replace(SignedInRoutes.Club, { clubId }));
  };
}
