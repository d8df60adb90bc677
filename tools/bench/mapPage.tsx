import { registerRootComponent } from 'expo';
import type { Map as GlMap } from 'maplibre-gl';
import { Provider } from 'react-redux';
import { createBrumoStore } from '@/appStore';
import { EventStatus } from '@/model/entities';
import { EventsMap } from '@/modules/Events/EventsMap/EventsMap';
import { toGeoJsonPoint } from '@/shared/location/places';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { actionCreators } from '@/store/domain/events';
import { normalize } from '@/store/domain/lists';
import { median } from './turns';

const { store } = createBrumoStore();

/** Milliseconds from opening the map until it shows pins. */
export async function measureOpening(): Promise<number> {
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
}

/** Milliseconds to update the map when a far-away event changes, with `count` events on it. */
export async function measureChange(count: number): Promise<number> {
  const event = (number: number, title: string) => ({
    id: `far ${number}`,
    title,
    status: EventStatus.ACTIVE,
    endDate: Date.now() + 3_600_000,
    location: { location: toGeoJsonPoint(20 + (number % 200) / 50, 50 + number / 5_000) },
  });
  const events = Array.from({ length: count }, (_, number) => event(number, ''));
  store.dispatch(actionCreators.updateEvents(normalize(events).entities, 'a list'));
  const times: number[] = [];
  for (let run = 0; run < 50; run += 1) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    store.dispatch(actionCreators.updateEvent(event(0, `${run}`)));
    // Lets React render the update.
    await Promise.resolve();
    times.push(performance.now() - start);
  }
  return median(times);
}

function hasPins(): boolean {
  const { map } = document.querySelector<HTMLElement & { map?: GlMap }>('[data-testid=map]') ?? {};
  return Boolean(
    map?.getLayer('markersSymbol') && map.queryRenderedFeatures({ layers: ['markersSymbol'] }).length,
  );
}
