import { createContext, type ReactNode, useContext, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDoubleTapGuard } from '../doubleTapGuard';
import { inertProps } from '../inertProps';
import { ModalFrame } from './ModalFrame';
import type { ModalProps } from './ModalProps';

type Change =
  | { readonly type: 'draw'; readonly id: string; readonly props: ModalProps }
  | { readonly type: 'close'; readonly id: string }
  | { readonly type: 'forget'; readonly opening: number };

interface StagedModal {
  /**
   * The id of the `Modal` component. Removed when the modal starts to close, so that the same component can
   * open a new one.
   */
  readonly id?: string;
  readonly opening: number;
  readonly state: 'waiting' | 'open' | 'closing';
  readonly props: ModalProps;
}

export const ChangeStageContext = createContext<(change: Change) => void>(() => {});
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
  const [modals, change] = useReducer(changeStage, []);
  const front = modals.findLast(({ state }) => state === 'open');
  useDoubleTapGuard(front?.opening);
  const isBehind = useIsModalOpen();
  const isCovered = useIsCovered();
  const hasPage = modals.some(
    ({ state, props }) => state === 'open' && props.shape === 'page' && !props.isSeeThrough,
  );

  return (
    <ChangeStageContext value={change}>
      <View style={styles.stage} {...inertProps(front !== undefined && !front.props.isSeeThrough)}>
        <IsModalOpenContext value={isBehind || front !== undefined}>
          <IsCoveredContext value={isCovered || hasPage}>{children}</IsCoveredContext>
        </IsModalOpenContext>
      </View>
      {modals.map(
        (modal) =>
          modal.state !== 'waiting' && (
            <ModalFrame
              key={modal.opening}
              {...modal.props}
              isInFront={modal === front}
              isClosing={modal.state === 'closing'}
              onClosed={() => change({ type: 'forget', opening: modal.opening })}
            />
          ),
      )}
    </ChangeStageContext>
  );
}

let openings = 0;

function changeStage(modals: readonly StagedModal[], change: Change): readonly StagedModal[] {
  switch (change.type) {
    case 'draw': {
      const { id, props } = change;
      if (modals.some((modal) => modal.id === id))
        return modals.map((modal) => (modal.id === id ? { ...modal, props } : modal));
      const state = props.waitsForOthers && modals.length > 0 ? 'waiting' : 'open';
      return [...modals, { id, opening: ++openings, state, props }];
    }
    case 'close':
      return modals.flatMap((modal) => {
        if (modal.id !== change.id) return modal;
        return modal.state === 'open' ? { ...modal, id: undefined, state: 'closing' } : [];
      });
    case 'forget': {
      const others = modals.filter(({ opening }) => opening !== change.opening);
      const next = others.every(({ state }) => state === 'waiting') ? others[0] : undefined;
      return others.map((modal) => (modal === next ? { ...modal, state: 'open' } : modal));
    }
  }
}

const styles = StyleSheet.create({ stage: { flex: 1 } });
