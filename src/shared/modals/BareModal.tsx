import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from '@/platform/modals/Modal';
import { Optional } from '@/shared/components/Optional';
import { useIsInFront } from '@/shared/navigation/useIsInFront';
import { ThemeContext, useTheme } from '@/shared/theme/ThemeProvider';

export interface BareModalProps extends ModalProps {
  isOpen?: boolean;
}

/**
 * A modal without a surface, which `ModalCard`, `ModalSheet` and `ModalPage` give it. It is seen only while its screen is
 * in front. What it holds is drawn above the screen and not in it: it has the screen's theme and navigation, but a
 * feature's own contexts have to stand around its children.
 */
export const BareModal = ({ isOpen = true, ...modal }: BareModalProps) =>
  // A list may hold one for each of its rows: closed, it costs nothing.
  isOpen && <OpenModal {...modal} />;

function OpenModal({ children, ...modal }: ModalProps) {
  const theme = useTheme();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  if (!useIsInFront(navigation)) return null;
  return (
    <Modal {...modal}>
      <ThemeContext value={theme}>
        <NavigationContext value={navigation}>
          <NavigationRouteContext value={route}>
            <Optional instead={() => <CloseAtOnce onClose={modal.onClose} />}>{children}</Optional>
          </NavigationRouteContext>
        </NavigationContext>
      </ThemeContext>
    </Modal>
  );
}

/** Nobody is kept behind a modal that fails to draw. */
function CloseAtOnce({ onClose }: Pick<ModalProps, 'onClose'>) {
  const close = useEffectEvent(onClose);
  useEffect(() => close(), []);
  return null;
}
