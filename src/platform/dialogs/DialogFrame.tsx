/*
 * Wraps a dialog's content in the modal and limits its width.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal, type ModalProps } from '../modals/Modal';
import { DialogContext, useDialogContext } from './dialogContext';

/** Positions a dialog above everything else. */
export function DialogFrame({ children, ...modal }: ModalProps) {
  // Read outside the modal and provided again inside it, so that the content finds the theme and
  // texts wherever `Modal` renders it.
  const context = useDialogContext();
  // Only a sheet touches the bottom edge: an inset of 34 gives it a padding of 42.
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal {...modal}>
      <DialogContext value={context}>
        <View
          pointerEvents="box-none"
          style={[styles.content, modal.shape === 'sheet' && { paddingBottom: bottom + 8 }]}
        >
          {children}
        </View>
      </DialogContext>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 456, maxHeight: '100%', alignItems: 'center', paddingHorizontal: 8 },
});
