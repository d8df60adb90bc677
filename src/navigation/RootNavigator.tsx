import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cancelDialogs } from '@/platform/dialogs/pendingDialogs';
import { RouteStack } from './RouteStack';
import { rootRoutes } from './rootRoutes';

interface Props {
  /** `false` (not just falsy) until a new rider has finished the first-run setup. */
  viewedTutorial?: boolean | null;
}

/** The screens of a signed-in rider: the tabs, and every other screen as a card above them. */
export function RootNavigator({ viewedTutorial }: Props) {
  const [initialRoute] = useState<'Onboarding' | 'Main'>(viewedTutorial === false ? 'Onboarding' : 'Main');
  const { bottom } = useSafeAreaInsets();
  // No question outlives its screen, whether the session ends or the language changes.
  useEffect(() => () => void cancelDialogs(), []);
  return (
    <RouteStack
      routes={rootRoutes}
      initialRouteName={initialRoute}
      // Otherwise the system's navigation bar covers the last row of every list.
      contentStyle={{ paddingBottom: bottom }}
    />
  );
}
