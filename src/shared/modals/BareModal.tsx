import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from '@/platform/modals/Modal';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { useIsScreenFocused } from '@/shared/navigation/useIsScreenFocused';
import { ThemeContext, useTheme } from '@/shared/theme/ThemeProvider';

export interface BareModalProps extends ModalProps {
  isOpen?: boolean;
}

/**
 * The base of `AlertModal` and `TransparentBackgroundModal`: a modal without a background. It is visible only while its
 * screen is focused. Its children are rendered above the screen, not inside it. They get the screen's theme and
 * navigation, but a feature's own context providers have to be inside the modal.
 */
export const BareModal = ({ isOpen = true, ...modal }: BareModalProps) =>
  // Lists may have a modal in each row, so closed ones must cost nothing.
  isOpen && <OpenModal {...modal} />;

function OpenModal({ children, ...modal }: ModalProps) {
  const theme = useTheme();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  if (!useIsScreenFocused()) return null;
  return (
    <Modal {...modal}>
      <ThemeContext value={theme}>
        <NavigationContext value={navigation}>
          <NavigationRouteContext value={route}>
            <LocalErrorBoundary fallback={() => <CloseAtOnce onClose={modal.onClose} />}>
              {children}
            </LocalErrorBoundary>
          </NavigationRouteContext>
        </NavigationContext>
      </ThemeContext>
    </Modal>
  );
}

/** Closes a modal that fails to render, because it would block the screen. */
function CloseAtOnce({ onClose }: Pick<ModalProps, 'onClose'>) {
  const close = useEffectEvent(onClose);
  useEffect(() => close(), []);
  return null;
}
