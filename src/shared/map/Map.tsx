import { useConfig } from '@/core/config/ConfigProvider';
import { MapView, type MapViewProps } from '@/platform/map/MapView';
import { useIsDarkMode } from '@/shared/theme/ThemeProvider';

/** The map used everywhere in the application, light or dark as the rider has set the theme. */
function ThemedMap(props: Omit<MapViewProps, 'styleUrl'>) {
  const { MAP_DARK_THEME_URL, MAP_LIGHT_THEME_URL } = useConfig();
  return <MapView {...props} styleUrl={useIsDarkMode() ? MAP_DARK_THEME_URL : MAP_LIGHT_THEME_URL} />;
}

export { ThemedMap as Map };
