import { I18n } from '@/localization';
import { useAppSelector } from '@/store/hooks';

interface Figure {
  readonly value: string;
  readonly unit: string;
}

/** The size of each unit in metres, or in metres per second. */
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

/** Formats measurements in the rider's units and language. */
export function useUnitManager() {
  const isMetric = useAppSelector(({ settings }) => settings.isMetric);
  const { distance, height, speed } = systems[isMetric ? 'metric' : 'imperial'];
  return {
    formatDistanceForDisplay: (metres = 0) => format(metres, distance, 1),
    formatElevationForDisplay: (metres = 0) => format(metres, height, 0),
    formatSpeedForDisplay: (metresPerSecond = 0) => format(metresPerSecond, speed, 0),
  };
}

function format(amount: number, { unit, size }: { unit: string; size: number }, digits: number): Figure {
  const number = amount / size;
  // Long distances are rounded to whole units.
  return { value: getFormatter(number < 100 ? digits : 0).format(number), unit };
}

/** Cached, because creating a formatter is much slower than using it, and each ride in a list has several figures. */
const formatters = new Map<string, Intl.NumberFormat>();

function getFormatter(digits: number): Intl.NumberFormat {
  const { languageTag } = I18n.getLocale();
  const key = `${languageTag}:${digits}`;
  // "13.0" instead of "13": otherwise the live figure would jump with each kilometre.
  const options = { minimumFractionDigits: digits, maximumFractionDigits: digits };
  const formatter = formatters.get(key) ?? new Intl.NumberFormat(languageTag, options);
  formatters.set(key, formatter);
  return formatter;
}
