import { useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import type { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { tooltipContext } from './TooltipStateProvider';

/** What the server wants this place to show. */
export const useConsumables = ({ loadKey }: { loadKey: string | readonly string[] }) =>
  useFirst((consumable): consumable is Consumable => [loadKey].flat().includes(consumable.key));

export const useConsumableByType = <Type extends ConsumableType>(type: Type) =>
  useFirst((consumable): consumable is Extract<Consumable, { type: Type }> => consumable.type === type);

function useFirst<Wanted extends Consumable>(isWanted: (consumable: Consumable) => consumable is Wanted) {
  const { available, remove } = useContext(tooltipContext);
  const isFocused = useIsFocused();
  const consumable = available.find(isWanted);
  return {
    consumable,
    /** A screen that lies under another one keeps its hint for the next visit. */
    isVisible: consumable !== undefined && isFocused,
    /** The rider has seen it. */
    closeConsumable: () => {
      if (consumable) remove(consumable.key);
    },
  };
}
