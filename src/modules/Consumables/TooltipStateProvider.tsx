import { createContext, type ReactNode, useEffect, useState } from 'react';
import { fetchConsumables, viewConsumable } from '@/api/consumables';
import { logger } from '@/core/logger';
import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { withoutGaps } from '@/store/fillGaps';
import { type Consumables, limitTotalAvailable, see } from './consumables';

interface TooltipState {
  readonly available: readonly Consumable[];
  /** The rider has seen it: it does not come back. */
  remove: (key: string) => void;
}

export const tooltipContext = createContext<TooltipState>({ available: [], remove: () => {} });

/** Has the hints that the server holds ready for the rider: fetched once, each shown once. */
export function TooltipStateProvider({ children }: { children: ReactNode }) {
  const [consumables, setConsumables] = useState<Consumables>({ available: [], pending: [] });

  useEffect(() => {
    const { POPUPCARD, TOOLTIP, POPUPFORM } = ConsumableType;
    fetchConsumables({ consumableTypes: [POPUPCARD, TOOLTIP, POPUPFORM] })
      .then(({ data }) => setConsumables(limitTotalAvailable(withoutGaps(data.data))))
      .catch((error) => logger.warn(error));
  }, []);

  function remove(key: string) {
    setConsumables((latest) => see(latest, key));
    viewConsumable(key).catch((error) => logger.error(error));
  }

  const { available } = consumables;
  return <tooltipContext.Provider value={{ available, remove }}>{children}</tooltipContext.Provider>;
}
