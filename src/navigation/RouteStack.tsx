import { type ParamListBase, useTheme as useNavigationTheme } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigatorProps,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import type { FunctionComponent, ReactNode } from 'react';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { ScreenFocus } from '@/platform/ScreenFocus';
import { BackButton } from '@/shared/navigation/BackButton';
import { headerStyles } from '@/shared/theme/headerStyles';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withErrorBoundary } from './ScreenErrorBoundary';
import { StackHeader } from './StackHeader';

/** One screen of a stack. Its header has a back button and a title, unless `options` say otherwise. */
interface StackRoute<ParamList extends ParamListBase, Name extends keyof ParamList> {
  readonly screen: FunctionComponent<NativeStackScreenProps<ParamList, Name>>;
  /** Absent where the screen sets its title itself, or has none. */
  readonly title?: (params: Partial<NonNullable<ParamList[Name]>>) => string;
  /** The id of the record that the screen shows. The stack then holds one screen per record at most. */
  readonly record?: (params: Partial<NonNullable<ParamList[Name]>>) => string | undefined;
  readonly options?: NativeStackNavigationOptions;
  /** What surrounds the screen. Only an error boundary by default. */
  readonly layout?: NativeStackNavigatorProps['screenLayout'];
  readonly initialParams?: ParamList[Name];
}

export type StackRoutes<ParamList extends ParamListBase> = {
  readonly [Name in keyof ParamList]: StackRoute<ParamList, Name>;
};

interface Props<ParamList extends ParamListBase> {
  routes: StackRoutes<ParamList>;
  /** Defaults to the first route. */
  initialRouteName?: keyof ParamList & string;
  /** The style around each screen's content. */
  contentStyle?: NativeStackNavigationOptions['contentStyle'];
}

const Stack = createNativeStackNavigator();

/** A native stack navigator made from a table of routes. */
export function RouteStack<ParamList extends ParamListBase>({
  routes,
  initialRouteName,
  contentStyle,
}: Props<ParamList>) {
  const theme = useTheme();
  const { dark: isDark } = useNavigationTheme();
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      UNSTABLE_router={cardRouter}
      screenLayout={withErrorBoundary}
      layout={({ state, children }) => (
        <ScreenFocus routes={state.routes}>
          <DoubleTapGuard frontKey={state.routes[state.index]?.key}>{children}</DoubleTapGuard>
        </ScreenFocus>
      )}
      screenOptions={{
        ...headerStyles(theme),
        header: (props) => <StackHeader {...props} />,
        headerLeft: () => <BackButton />,
        contentStyle,
        statusBarStyle: isDark ? 'light' : 'dark',
      }}
    >
      {Object.entries(routes as Record<string, StackRoute<ParamListBase, string>>).map(
        ([name, { screen, title, record, options, layout, initialParams }]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            initialParams={initialParams}
            options={({ route }) => ({ title: title?.(route.params ?? {}), ...options })}
            layout={layout}
            getId={record && (({ params }) => record(params ?? {}))}
          />
        ),
      )}
    </Stack.Navigator>
  );
}

/** Blocks touches for a moment whenever another screen comes to the front. */
function DoubleTapGuard({ frontKey, children }: { frontKey: string | undefined; children: ReactNode }) {
  useDoubleTapGuard(frontKey);
  return children;
}

/**
 * Two differences from React Navigation's own stack router:
 * - `navigate` to a screen that is in the stack already goes back to it and closes those above it. `push` always adds
 *   another one.
 * - A stack that replaces another one starts at its own first screen, even when both have a route of the current
 *   name.
 */
const cardRouter: NativeStackNavigatorProps['UNSTABLE_router'] = ({
  getStateForAction,
  getInitialState,
}) => ({
  getStateForAction(state, action, options) {
    switch (action.type) {
      case 'NAVIGATE':
        return getStateForAction(state, { ...action, payload: { ...action.payload, pop: true } }, options);
      case 'PUSH':
        return getStateForAction(state, action, { ...options, routeGetIdList: {} });
      default:
        return getStateForAction(state, action, options);
    }
  },
  // A table of routes never changes, so different route names belong to another stack.
  getStateForRouteNamesChange: (_, options) => getInitialState(options),
});
