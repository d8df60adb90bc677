import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { fetchConsumables, viewConsumable } from '@/api/consumables';
import { logger } from '@/core/logger';
import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { availableNow, mostUrgent } from './consumables';
import { TooltipLayer } from './TooltipLayer';

interface Consumables {
  readonly available: readonly Consumable[];
  /** The rider has seen it: it does not come back. */
  remove: (key: string) => void;
}

const TooltipContext = createContext<Consumables>({ available: [], remove: () => {} });

export const useConsumables = () => useContext(TooltipContext);

/** Has the hints that the server holds ready for the rider: fetched once, each shown once. */
export function TooltipStateProvider({ children }: { children: ReactNode }) {
  const [consumables, setConsumables] = useState<readonly Consumable[]>([]);

  useEffect(() => {
    const { POPUPCARD, TOOLTIP, POPUPFORM } = ConsumableType;
    fetchConsumables({ consumableTypes: [POPUPCARD, TOOLTIP, POPUPFORM] })
      .then(({ data }) => setConsumables(mostUrgent(data.data)))
      .catch((error) => logger.warn(error));
  }, []);

  function remove(key: string) {
    setConsumables((latest) => latest.filter((consumable) => consumable.key !== key));
    viewConsumable(key).catch((error) => logger.error(error));
  }

  const available = availableNow(consumables);
  return (
    <TooltipContext value={{ available, remove }}>
      <TooltipLayer available={available} onSeen={remove}>
        {children}
      </TooltipLayer>
    </TooltipContext>
  );
}
