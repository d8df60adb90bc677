import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { IconNames } from '@/model/drawings';
import { secureStore } from '@/platform/secureStore';

const looks = {
  holidays: { chatIcon: IconNames.Gifts, bellIcon: IconNames.Snowflake, enabled: true },
  boring: { chatIcon: IconNames.Messages, bellIcon: IconNames.Bell, enabled: false },
};
type Look = keyof typeof looks;

/** The secure store's key for the rider's choice. */
const CHOICE = 'holidaySetting';

const HolidayContext = createContext({ ...looks.boring, toggle: () => {} });

/** The holiday mode's look, while the rider has it switched on. */
export const useHolidayContext = () => useContext(HolidayContext);

/** Keeps the rider's choice of the holiday mode. The remote configuration decides when it is available. */
export function HolidayProvider({ children }: { children: ReactNode }) {
  const [look, setLook] = useState<Look>();

  useEffect(() => {
    restoreLook()
      // A choice made while the stored one was loading takes precedence.
      .then((stored) => setLook((chosen) => chosen ?? stored))
      .catch((error) => logger.warn(error));
  }, []);

  function toggle() {
    const next = look === 'holidays' ? 'boring' : 'holidays';
    setLook(next);
    secureStore.set(CHOICE, next).catch((error) => logger.warn(error));
    Analytics.logEvent(Prefixes.SETTINGS).holiday_mode().sendWithParameters({ enabled: looks[next].enabled });
  }

  return <HolidayContext value={{ ...looks[look ?? 'boring'], toggle }}>{children}</HolidayContext>;
}

async function restoreLook(): Promise<Look | undefined> {
  const { HOLIDAY_TOGGLE_ENABLED } = await configService.getResolvedConfig();
  if (!HOLIDAY_TOGGLE_ENABLED) return undefined;
  const stored = await secureStore.get(CHOICE);
  return stored === 'holidays' || stored === 'boring' ? stored : undefined;
}
