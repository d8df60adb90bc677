/*
 * Turns metres and metres per second into texts with units, following the rider's settings through
 * `useUnitManager`.
 */
import type { ActivityMeasurements } from '@/model/records';
import { useUnitManager } from './useUnitManager';

/** The measurements of a ride in the rider's units. */
export function useMetricsForDisplay(measurements: Partial<ActivityMeasurements> = {}) {
  // Its formatters take a missing measurement as 0, so each figure has a value even without
  // measurements.
  const units = useUnitManager();
  return {
    distance: units.formatDistanceForDisplay(measurements.distance),
    maxElevation: units.formatElevationForDisplay(measurements.maxElevation),
    elevationGain: units.formatElevationForDisplay(measurements.elevationGain),
    avgSpeed: units.formatSpeedForDisplay(measurements.avgSpeed),
    maxSpeed: units.formatSpeedForDisplay(measurements.maxSpeed),
  };
}
