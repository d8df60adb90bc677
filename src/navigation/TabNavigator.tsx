/*
 * Builds a tab navigator on React Navigation's TabRouter, with a custom bar and one single-screen
 * stack per tab. The router holds which tab is selected, OneTabAtATime renders that tab's
 * descriptor, and a press on the bar either navigates or emits tabPress. The tab's content can
 * emit the same event through ScrollToTopContext.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type ParamListBase,
  type RouteProp,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { TabEvents } from '@/shared/hooks/useScrollToTop';
import type { TabParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { RouteStack } from './RouteStack';
import { ScrollToTopContext } from './ScrollToTop';
import { TabBar } from './TabBar';
import { tabs } from './tabs';

/** The tabs, with one screen each. All other screens open above the tabs. */
export function TabNavigator() {
  return (
    <Tabs.Navigator>
      {Object.keys(tabs).map((name) => (
        <Tabs.Screen key={name} name={name} component={Tab} />
      ))}
    </Tabs.Navigator>
  );
}

/** A stack with a single screen, which gets its header from the stack. */
function Tab({ route }: { route: RouteProp<TabParams> }) {
  const { stack, screen, title, options, layout } = tabs[route.name];
  const profileId = useMyProfileId();
  // The profile tab has to name the rider's own profile itself, as no link leads to it.
  // ProfileNavHeader leaves out its back button when `via` is 'tab'.
  const initialParams = route.name === 'MyProfile' ? { profileId, via: 'tab' } : undefined;
  return <RouteStack routes={{ [stack]: { screen, title, options, layout, initialParams } }} />;
}

type Props = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  TabNavigationState<ParamListBase>,
  object,
  TabEvents,
  unknown
>;

/** Only the selected tab is mounted, so a tab starts anew when the rider returns to it. */
function OneTabAtATime(props: Props) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    object,
    TabEvents
  >(TabRouter, props);
  const selected = state.routes[state.index];
  // With the selected route's key as target, listeners of other routes don't hear the press.
  const pressOpenTab = () => void navigation.emit({ type: 'tabPress', target: selected?.key });
  return (
    <NavigationContent>
      <View key={selected?.key} style={styles.screen}>
        <ScrollToTopContext value={pressOpenTab}>
          {selected && descriptors[selected.key]?.render()}
        </ScrollToTopContext>
      </View>
      <TabBar
        selected={selected?.name}
        onSelect={(name) => {
          if (name === selected?.name) pressOpenTab();
          else navigation.navigate(name);
        }}
      />
    </NavigationContent>
  );
}

/**
 * Created once, outside the components: a navigator made during a render would be a new component
 * type each time, and React would mount everything below it again.
 */
const Tabs = createNavigatorFactory(OneTabAtATime)();

const styles = StyleSheet.create({ screen: { flex: 1 } });
