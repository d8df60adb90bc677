import { createContext, type ReactNode, useContext, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDoubleTapGuard } from '../doubleTapGuard';
import { inertProps } from '../inertProps';
import { ModalFrame } from './ModalFrame';
import type { ModalProps } from './ModalProps';

type StageAction =
  | { readonly type: 'show'; readonly id: string; readonly props: ModalProps }
  | { readonly type: 'close'; readonly id: string }
  | { readonly type: 'remove'; readonly key: number };

interface StagedModal {
  /**
   * The id of the `Modal` component. Removed when the modal starts to close, so that the same component can
   * open a new one.
   */
  readonly id?: string;
  readonly key: number;
  readonly state: 'waiting' | 'open' | 'closing';
  readonly props: ModalProps;
}

export const StageDispatchContext = createContext<(action: StageAction) => void>(() => {});
const IsModalOpenContext = createContext(false);
const IsCoveredContext = createContext(false);

/** Whether a modal lies over the calling component. */
export const useIsModalOpen = (): boolean => useContext(IsModalOpenContext);

/** Whether the calling component is completely hidden, as under the cockpit of a ride. */
export const useIsCovered = (): boolean => useContext(IsCoveredContext);

/** Props for headers and bars: unreachable under every modal, also under one that leaves the page usable. */
export const useBehindModals = () => inertProps(useIsModalOpen());

/**
 * Renders the modals that are opened by its children, above these. Only the newest modal is reachable. Fills
 * the screen. Anything that has to be above modals, such as the notification bar, is rendered after the
 * stage.
 */
export function ModalStage({ children }: { children: ReactNode }) {
  const [modals, dispatch] = useReducer(stageReducer, []);
  const front = modals.findLast(({ state }) => state === 'open');
  useDoubleTapGuard(front?.key);
  const isBehind = useIsModalOpen();
  const isCovered = useIsCovered();
  const hasPage = modals.some(
    ({ state, props }) => state === 'open' && props.shape === 'page' && !props.isSeeThrough,
  );

  return (
    <StageDispatchContext value={dispatch}>
      <View style={styles.stage} {...inertProps(front !== undefined && !front.props.isSeeThrough)}>
        <IsModalOpenContext value={isBehind || front !== undefined}>
          <IsCoveredContext value={isCovered || hasPage}>{children}</IsCoveredContext>
        </IsModalOpenContext>
      </View>
      {modals.map(
        (modal) =>
          modal.state !== 'waiting' && (
            <ModalFrame
              key={modal.key}
              {...modal.props}
              isInFront={modal === front}
              isClosing={modal.state === 'closing'}
              onClosed={() => dispatch({ type: 'remove', key: modal.key })}
            />
          ),
      )}
    </StageDispatchContext>
  );
}

let lastKey = 0;

function stageReducer(modals: readonly StagedModal[], action: StageAction): readonly StagedModal[] {
  switch (action.type) {
    case 'show': {
      const { id, props } = action;
      if (modals.some((modal) => modal.id === id))
        return modals.map((modal) => (modal.id === id ? { ...modal, props } : modal));
      const state = props.waitsForOthers && modals.length > 0 ? 'waiting' : 'open';
      return [...modals, { id, key: ++lastKey, state, props }];
    }
    case 'close':
      return modals.flatMap((modal) => {
        if (modal.id !== action.id) return modal;
        return modal.state === 'open' ? { ...modal, id: undefined, state: 'closing' } : [];
      });
    case 'remove': {
      const others = modals.filter(({ key }) => key !== action.key);
      const next = others.every(({ state }) => state === 'waiting') ? others[0] : undefined;
      return others.map((modal) => (modal === next ? { ...modal, state: 'open' } : modal));
    }
  }
}

const styles = StyleSheet.create({ stage: { flex: 1 } });
