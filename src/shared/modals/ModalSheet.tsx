import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BareModal, type BareModalProps } from './BareModal';

interface ModalSheetProps extends Pick<BareModalProps, 'isOpen' | 'label'> {
  /** A tap beside the sheet, Escape or the Back button. */
  onClose: () => void;
  children?: ReactNode;
}

/** A sheet that comes up from the foot of the dimmed screen, as high as its content. What has no room scrolls. */
export function ModalSheet({ children, ...modal }: ModalSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BareModal shape="sheet" onPressBeside={modal.onClose} {...modal}>
      <Sheet>
        <KeyboardAwareScrollView
          keyboardShouldPersistTaps="handled"
          style={{ flexGrow: 0 }}
          contentContainerStyle={{ paddingBottom: bottom }}
        >
          {children}
        </KeyboardAwareScrollView>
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
