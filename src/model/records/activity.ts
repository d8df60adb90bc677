import type { ActivityPrivacyMode, SyncStatus } from '../entities';
import type { Coordinates, Location } from './location';
import type { WrittenText } from './writtenText';

/** A recorded ride. Times are milliseconds since 1970, lengths metres. */
export interface Activity {
  /** Made on the device; not the id of the post that shows the ride. */
  readonly id: string;
  readonly coordinates: readonly CoordinateWindow[];
  readonly userContent: ActivityUserContent;
  readonly measurements: ActivityMeasurements;
  readonly timings: readonly Timing[];
  readonly startTime: number;
  readonly endTime: number;
  /** The address of a picture of the route. */
  readonly snapshot: string;
  readonly lowPowerModeEnabled?: boolean;
  /** The device that recorded the ride. */
  readonly metadata?: Readonly<Record<string, unknown>>;
  /** Where the ride began. */
  readonly location?: Location;
}

/** A ride that has come to its end and is not saved yet. */
export interface FinishedRide
  extends Pick<Activity, 'measurements' | 'timings' | 'snapshot' | 'lowPowerModeEnabled' | 'metadata'> {
  /** Absent, as the next one, when the device found no position. */
  readonly startTime?: number;
  readonly endTime?: number;
  /** The route, matched to the map's roads. */
  readonly coordinates: readonly LocationFix[];
  /** The positions as they were recorded. */
  readonly rawCoordinates: readonly LocationFix[];
}

/** What the rider wrote and chose. */
export interface ActivityUserContent extends WrittenText {
  readonly title: string;
  /** Nobody is shown how fast the ride was. */
  readonly hideSpeeds: boolean;
  readonly privacyMode: ActivityPrivacyMode;
}

export interface ActivityMeasurements {
  /** Metres per second. */
  readonly avgSpeed: number;
  readonly maxSpeed: number;
  readonly distance: number;
  readonly elevationGain: number;
  readonly maxElevation: number;
  /** Milliseconds without the pauses. */
  readonly ridingDuration: number;
  readonly totalDuration: number;
}

/** A stretch of riding between two pauses. */
export interface Timing {
  readonly start: number;
  /** Absent while the stretch goes on. */
  readonly end?: number;
  /** Who paused: the rider, or the application because the bike stood still. */
  readonly end_reason?: 'manual' | 'auto';
}

/** A part of a ride that is uploaded at once. */
export interface CoordinateWindow {
  readonly id: string;
  readonly syncStatus: SyncStatus;
  /** Of its first and its last fix. */
  readonly timestamps: { readonly start: number; readonly end: number };
}

/** A point of a route that is drawn on a map. */
export type RoutePoint = Pick<LocationFix, 'coords'>;

/** A recorded position, with whatever else the device reported. */
export interface LocationFix {
  readonly coords: Coordinates & {
    readonly altitude?: number | null;
    /** Metres per second. */
    readonly speed?: number | null;
    /** In degrees from north, to the right. */
    readonly heading?: number | null;
  };
  readonly timestamp: number;
  /** Whether the application was on the screen. */
  readonly appState?: string;
}
