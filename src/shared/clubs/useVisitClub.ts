import { StackActions, useNavigation } from '@react-navigation/native';
import { SignedInRoutes } from '@/model/routes';

/** Gives what opens the club to which something belongs, in its place. Who came from there goes back. */
export function useVisitClub(clubId: string): () => void {
  const navigation = useNavigation();
  return () => {
    const { index = 0, routes = [] } = navigation.getState() ?? {};
    const before = routes[index - 1];
    const params = before?.params as { clubId?: string } | undefined;
    if (before?.name === SignedInRoutes.Club && params?.clubId === clubId) navigation.goBack();
    else navigation.dispatch(StackActions.replace(SignedInRoutes.Club, { clubId }));
  };
}
