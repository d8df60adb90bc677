import { I18n } from '@/localization';
import { useAppSelector } from '@/store/hooks';

interface Figure {
  readonly value: string;
  readonly unit: string;
}

/** How much of what is measured, in metres or metres per second, makes one of the unit. */
const systems = {
  metric: {
    distance: { unit: 'km', size: 1_000 },
    height: { unit: 'm', size: 1 },
    speed: { unit: 'km/h', size: 1 / 3.6 },
  },
  imperial: {
    distance: { unit: 'mi', size: 1_609.344 },
    height: { unit: 'ft', size: 0.3048 },
    speed: { unit: 'mph', size: 0.44704 },
  },
};

/** Shows what was measured in the units that the rider has set, and in the way of their language. */
export function useUnitManager() {
  const isMetric = useAppSelector(({ settings }) => settings.isMetric);
  const { distance, height, speed } = systems[isMetric ? 'metric' : 'imperial'];
  return {
    formatDistanceForDisplay: (metres = 0) => format(metres, distance, 1),
    formatElevationForDisplay: (metres = 0) => format(metres, height, 0),
    formatSpeedForDisplay: (metresPerSecond = 0) => format(metresPerSecond, speed, 0),
  };
}

function format(measured: number, { unit, size }: { unit: string; size: number }, places: number): Figure {
  const number = measured / size;
  // Nobody asks for the hundred metres of a long ride.
  return { value: writerOf(number < 100 ? places : 0).format(number), unit };
}

/** To make one takes much longer than to write with it, and each ride in a list has several figures. */
const writers = new Map<string, Intl.NumberFormat>();

function writerOf(digits: number): Intl.NumberFormat {
  const { languageTag } = I18n.getLocale();
  const key = `${languageTag}:${digits}`;
  // "13.0" and not "13": while a ride goes on, the figure would jump with each kilometre.
  const options = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  const writer = writers.get(key) ?? new Intl.NumberFormat(languageTag, options);
  writers.set(key, writer);
  return writer;
}
