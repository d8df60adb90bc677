import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { IconNames } from '@/model/drawings';
import { secureStore } from '@/platform/secureStore';

const modes = {
  holidays: { chatIcon: IconNames.Gifts, bellIcon: IconNames.Snowflake, enabled: true },
  boring: { chatIcon: IconNames.Messages, bellIcon: IconNames.Bell, enabled: false },
};
type Mode = keyof typeof modes;

/** The secure store's key for the rider's choice. */
const STORAGE_KEY = 'holidaySetting';

const HolidayContext = createContext({ ...modes.boring, toggle: () => {} });

/** The icons of the holiday mode while the rider has it switched on, otherwise the usual ones. */
export const useHolidayContext = () => useContext(HolidayContext);

/** Stores whether the rider has switched the holiday mode on. The remote configuration decides when it is available. */
export function HolidayProvider({ children }: { children: ReactNode }) {
  const [mode, setMode] = useState<Mode>();

  useEffect(() => {
    restoreMode()
      // A choice made while the stored one was loading takes precedence.
      .then((stored) => setMode((current) => current ?? stored))
      // Not `.catch(logger.warn)`: this runs before the first screen.
      .catch((error) => logger.warn(error));
  }, []);

  function toggle() {
    const next = mode === 'holidays' ? 'boring' : 'holidays';
    setMode(next);
    secureStore.set(STORAGE_KEY, next).catch(logger.warn);
    Analytics.logEvent(Prefixes.SETTINGS).holiday_mode().sendWithParameters({ enabled: modes[next].enabled });
  }

  return <HolidayContext value={{ ...modes[mode ?? 'boring'], toggle }}>{children}</HolidayContext>;
}

async function restoreMode(): Promise<Mode | undefined> {
  const { HOLIDAY_TOGGLE_ENABLED } = await configService.getResolvedConfig();
  if (!HOLIDAY_TOGGLE_ENABLED) return undefined;
  const stored = await secureStore.get(STORAGE_KEY);
  return stored === 'holidays' || stored === 'boring' ? stored : undefined;
}
