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
  /** Who opens it. Once it closes this is gone, and the same one can open anew. */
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

/** Whether nothing of the calling component is to be seen, as under the cockpit of a ride. */
export const useIsCovered = (): boolean => useContext(IsCoveredContext);

/** The inputs of a header or a bar: out of reach also under a modal that lets the page itself be used. */
export const useBehindModals = () => inertProps(useIsModalOpen());

/**
 * Draws every `Modal` that is opened below it, over its children: the newest on top, and only that one in reach. Fills the
 * screen. What lies over modals too, such as the notification bar, comes after the stage.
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
      const state = props.isUnasked && modals.length > 0 ? 'waiting' : 'open';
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
