import { I18n } from '@/localization';
import type { ActivityMeasurements } from '@/model/records';
import { useAppSelector } from '@/store/hooks';

/** How many metres a unit has. */
const systems = {
  metric: { distance: { unit: 'km', metres: 1_000 }, height: { unit: 'm', metres: 1 } },
  imperial: { distance: { unit: 'mi', metres: 1_609.344 }, height: { unit: 'ft', metres: 0.3048 } },
};

/** What was measured on a ride, in the units that the rider has set. */
export function useMetricsForDisplay(measurements: Partial<ActivityMeasurements> = {}) {
  const { distance, height } =
    systems[useAppSelector(({ settings }) => (settings.isMetric ? 'metric' : 'imperial'))];
  const show = (value: number | undefined, { unit, metres }: typeof distance, places: number) => {
    const { languageTag } = I18n.getLocale();
    const number = (value ?? 0) / metres;
    // Nobody asks for the hundred metres of a long ride.
    const maximumFractionDigits = number < 100 ? places : 0;
    return { value: number.toLocaleString(languageTag, { maximumFractionDigits }), unit };
  };
  return {
    distance: show(measurements.distance, distance, 1),
    maxElevation: show(measurements.maxElevation, height, 0),
    elevationGain: show(measurements.elevationGain, height, 0),
  };
}
