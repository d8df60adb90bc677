import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { createBrumoStore } from '@/appStore';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { renderInApp } from './render';
import { withModals } from './withModals';

const Stack = createNativeStackNavigator<SignedInParams>();
const Empty = () => null;

type Name = keyof SignedInParams;

interface Route {
  readonly name: Name;
  readonly params?: object;
}

/** Opens `routes` on top of each other, the last one in front. A screen is null where its content doesn't matter. */
export function openScreens(
  screens: { readonly [Route in Name]?: ComponentType<never> | null },
  routes: readonly Route[],
  store?: ReturnType<typeof createBrumoStore>['store'],
) {
  const navigation = createNavigationContainerRef<SignedInParams>();
  const rendered = renderInApp(
    withModals(
      <NavigationContainer ref={navigation} initialState={{ index: routes.length - 1, routes: [...routes] }}>
        <Stack.Navigator>
          {Object.entries(screens).map(([name, Screen]) => (
            <Stack.Screen key={name} name={name as Name} component={(Screen ?? Empty) as ComponentType} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>,
    ),
    store,
  );
  return { ...rendered, navigation };
}
