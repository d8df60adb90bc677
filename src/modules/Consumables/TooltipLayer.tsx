/*
 * Connects the tooltips that are available with the views they explain, and draws one bubble over
 * the application. Mounted tooltips add and remove their anchors through `AnchorsContext`. On each
 * render the layer looks for the first available tooltip that has an anchor, and passes the
 * anchor's view to the bubble. A touch removes that tooltip from the shared state, which lets the
 * next one appear.
 */
import {
  type ComponentProps,
  createContext,
  type Dispatch,
  type ReactNode,
  type RefObject,
  type SetStateAction,
  useContext,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { useIsModalOpen } from '@/platform/modals/ModalStage';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { Bubble, type BubbleOverride } from './Bubble';
import type { Placement } from './placeBubble';
import { tooltipContext } from './TooltipStateProvider';

/** A view on the screen that a tooltip can point at. */
interface Anchor {
  /**
   * One anchor can serve several tooltips, one after the other.
   */
  readonly keys: readonly string[];
  readonly placement: Placement;
  readonly override?: BubbleOverride;
  readonly view: RefObject<View | null>;
}

/** Updates the list of mounted anchors. */
export const AnchorsContext = createContext<Dispatch<SetStateAction<readonly Anchor[]>>>(() => {});

type Tooltip = Extract<Consumable, { type: ConsumableType.TOOLTIP }>;

/**
 * Shows the most urgent tooltip whose anchor is on the screen, above everything else. The next touch anywhere closes it
 * and still reaches what is below.
 */
export function TooltipLayer({ children }: { children: ReactNode }) {
  const { available, remove } = useContext(tooltipContext);
  // Children get only the setter, which React keeps the same, so a change of the list does not
  // make them register again.
  const [anchors, setAnchors] = useState<readonly Anchor[]>([]);
  const layer = useRef<View>(null);

  // If two anchors share a key, the one that registered first is used.
  const anchorOf = ({ key }: Consumable) => anchors.find(({ keys }) => keys.includes(key));
  const isModalOpen = useIsModalOpen();
  // Follows the order of `available`, skipping those without an anchor: with a feed tooltip first
  // and a clubs tooltip second, the clubs one shows while only its anchor is registered. An open
  // modal leaves this undefined, so touches in the meantime don't use up a tooltip.
  const tooltip = isModalOpen
    ? undefined
    : available.filter((consumable) => consumable.type === ConsumableType.TOOLTIP).find(anchorOf);
  const anchor = tooltip && anchorOf(tooltip);

  return (
    <View
      ref={layer}
      style={styles.layer}
      onStartShouldSetResponderCapture={() => {
        // The capture phase goes from the outside in, so the layer hears of a touch before the
        // views below it. Returning false leaves the touch to them.
        if (tooltip) remove(tooltip.key);
        return false;
      }}
    >
      <AnchorsContext value={setAnchors}>{children}</AnchorsContext>
      {anchor && (
        <LocalErrorBoundary key={tooltip.key}>
          <TranslatedBubble
            tooltip={tooltip}
            anchor={anchor.view}
            placement={anchor.placement}
            override={anchor.override}
            layer={layer}
            onClose={() => remove(tooltip.key)}
          />
        </LocalErrorBoundary>
      )}
    </View>
  );
}

interface TranslatedBubbleProps extends Omit<ComponentProps<typeof Bubble>, 'text'> {
  tooltip: Tooltip;
}

/**
 * The server's own text is the fallback for keys without a translation.
 */
const TranslatedBubble = ({ tooltip: { key, data }, ...bubble }: TranslatedBubbleProps) => (
  <Bubble text={I18n.tWithFallback(`server.consumables.tooltips.${key}`, data.text)} {...bubble} />
);

const styles = StyleSheet.create({ layer: { flex: 1 } });
