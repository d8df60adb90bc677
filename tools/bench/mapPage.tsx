import { registerRootComponent } from 'expo';
import type { Map as GlMap } from 'maplibre-gl';
import { Provider } from 'react-redux';
import { EventsMap } from '@/modules/Events/EventsMap/EventsMap';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { createBrumoStore } from '@/store';

declare global {
  /** Milliseconds from opening the map until pins stand on it. */
  var measureMap: () => Promise<number>;
}

const { store } = createBrumoStore();

/** This page has the events map and nothing else. `map.ts` calls this from outside. */
globalThis.measureMap = async () => {
  const start = performance.now();
  registerRootComponent(() => (
    <Provider store={store}>
      <BrumoThemeProvider>
        <EventsMap />
      </BrumoThemeProvider>
    </Provider>
  ));
  while (!hasPins()) await new Promise(requestAnimationFrame);
  return performance.now() - start;
};

function hasPins(): boolean {
  const { map } = document.querySelector<HTMLElement & { map?: GlMap }>('[data-testid=map]') ?? {};
  return Boolean(
    map?.getLayer('markersSymbol') && map.queryRenderedFeatures({ layers: ['markersSymbol'] }).length,
  );
}
