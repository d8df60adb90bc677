import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import type { EngagementTypes } from '@/model/feeds';
import { useInterval } from '@/shared/hooks/useInterval';
import { useCurrentCoordinates } from '@/shared/location/useCurrentCoordinates';
import { Impressions, type SeenPost } from './impressions';

interface Monitor {
  /** Call this when the rider sees a post. */
  readonly impression: (post: SeenPost) => void;
  /** Call this when the rider interacts with a post. */
  readonly engageType: (engagementType: EngagementTypes | undefined, post: SeenPost) => void;
}

const MonitorContext = createContext<Monitor>({ impression() {}, engageType() {} });

export const useMonitorContext = () => useContext(MonitorContext);

/** Reports impressions and engagement to the server. */
export function MonitorProvider({ children }: { readonly children: ReactNode }) {
  const { MONITOR_ENABLED, MONITOR_FLUSH_INTERVAL, MONITOR_BUFFER_LIMIT } = useConfig();
  const { coordinates = null } = useCurrentCoordinates();
  const settings = { isEnabled: MONITOR_ENABLED, limit: MONITOR_BUFFER_LIMIT, coordinates };
  const [impressions] = useState(() => new Impressions(settings));
  const [monitor] = useState<Monitor>(() => ({
    impression: (post) => impressions.add(post),
    engageType: (engagementType, post) => impressions.add(post, engagementType),
  }));

  useEffect(() => impressions.configure(settings));
  useInterval(() => void impressions.flush(), MONITOR_FLUSH_INTERVAL);
  useEffect(() => () => void impressions.flush(), [impressions]);

  return <MonitorContext value={monitor}>{children}</MonitorContext>;
}
