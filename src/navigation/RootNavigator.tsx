import { useState } from 'react';
import { RouteStack } from './RouteStack';
import { rootRoutes } from './rootRoutes';

interface Props {
  /** Exactly false while a new rider has not been through the first steps. */
  viewedTutorial?: boolean | null;
}

/** The screens of a signed-in rider: the tabs, and every other screen as a card above them. */
export function RootNavigator({ viewedTutorial }: Props) {
  const [start] = useState<'Onboarding' | 'Main'>(viewedTutorial === false ? 'Onboarding' : 'Main');
  return <RouteStack routes={rootRoutes} initialRouteName={start} />;
}
