import { createContext, type ReactNode, useEffect, useState } from 'react';
import { fetchConsumables, viewConsumable } from '@/api/consumables';
import { logger } from '@/core/logger';
import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { withoutNulls } from '@/store/replaceNulls';
import { type Consumables, limitTotalAvailable, replaceSeen } from './consumables';

interface TooltipState {
  readonly available: readonly Consumable[];
  /** Marks a tooltip as seen, so that it is not shown again. */
  remove: (key: string) => void;
}

export const tooltipContext = createContext<TooltipState>({ available: [], remove: () => {} });

/** Loads the server's tooltips and popups for the rider once, and provides those that were not seen yet. */
export function TooltipStateProvider({ children }: { children: ReactNode }) {
  const [consumables, setConsumables] = useState<Consumables>({ available: [], pending: [] });

  useEffect(() => {
    const { POPUPCARD, TOOLTIP, POPUPFORM } = ConsumableType;
    fetchConsumables({ consumableTypes: [POPUPCARD, TOOLTIP, POPUPFORM] })
      .then(({ data }) => setConsumables(limitTotalAvailable(withoutNulls(data.data))))
      .catch(logger.warn);
  }, []);

  function remove(key: string) {
    setConsumables((latest) => replaceSeen(latest, key));
    viewConsumable(key).catch(logger.error);
  }

  const { available } = consumables;
  return <tooltipContext.Provider value={{ available, remove }}>{children}</tooltipContext.Provider>;
}
