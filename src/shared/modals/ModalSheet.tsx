import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalScrollView } from '@/platform/modals/ModalScrollView';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BareModal, type BareModalProps } from './BareModal';

interface ModalSheetProps extends Pick<BareModalProps, 'isOpen' | 'label'> {
  /** Called for a tap beside the sheet, Escape and the Back button. */
  onClose: () => void;
  children?: ReactNode;
}

/** A bottom sheet on the dimmed screen, as high as its content. Scrolls if that doesn't fit. */
export function ModalSheet({ children, ...modal }: ModalSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BareModal shape="sheet" onPressOutside={modal.onClose} {...modal}>
      <Sheet>
        <ModalScrollView
          keyboardShouldPersistTaps="handled"
          style={{ flexGrow: 0 }}
          contentContainerStyle={{ paddingBottom: bottom }}
        >
          {children}
        </ModalScrollView>
      </Sheet>
    </BareModal>
  );
}

const Sheet = styled(View)((theme) => ({
  width: '100%',
  maxWidth: 640,
  maxHeight: '100%',
  borderTopLeftRadius: spacing(2),
  borderTopRightRadius: spacing(2),
  overflow: 'hidden',
  backgroundColor: theme.rowHighlighted,
}));
