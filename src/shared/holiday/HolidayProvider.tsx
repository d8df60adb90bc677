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

/** The name of the secure store's entry that keeps the rider's choice. */
const CHOICE = 'holidaySetting';

const HolidayContext = createContext({ ...looks.boring, toggle: () => {} });

/** What is drawn differently while the rider has the holiday mode on. */
export const useHolidayContext = () => useContext(HolidayContext);

/** Keeps the holiday mode, which riders can have while the remote configuration offers it. */
export function HolidayProvider({ children }: { children: ReactNode }) {
  const [look, setLook] = useState<Look>();

  useEffect(() => {
    restoreLook()
      // What the rider chose meanwhile counts.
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
