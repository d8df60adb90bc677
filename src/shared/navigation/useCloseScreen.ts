import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/**
 * Returns a function that closes the calling screen, for what follows a request: by then, the rider may have opened
 * another screen above this one, which stays, or may have left this one. `goBack` closes whatever is in front.
 */
export function useCloseScreen(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => {
    const stack = navigation.getState();
    // The first screen of a stack stays.
    if (stack?.routes.slice(1).some((route) => route.key === key))
      navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
  };
}
