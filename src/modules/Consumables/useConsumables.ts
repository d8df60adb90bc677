import { useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import type { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { tooltipContext } from './TooltipStateProvider';

/** The tooltip or popup that the server has for one of these keys. */
export const useConsumables = ({ loadKey }: { loadKey: string | readonly string[] }) =>
  useFirst((consumable): consumable is Consumable => [loadKey].flat().includes(consumable.key));

export const useConsumableByType = <Type extends ConsumableType>(type: Type) =>
  useFirst((consumable): consumable is Extract<Consumable, { type: Type }> => consumable.type === type);

function useFirst<Match extends Consumable>(isMatch: (consumable: Consumable) => consumable is Match) {
  const { available, remove } = useContext(tooltipContext);
  const isFocused = useIsFocused();
  const consumable = available.find(isMatch);
  return {
    consumable,
    /** Not shown while another screen is on top. */
    isVisible: consumable !== undefined && isFocused,
    /** Closes it, and never shows it again. */
    closeConsumable: () => {
      if (consumable) remove(consumable.key);
    },
  };
}
