import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { WINDOW_BREADTH } from '@/shared/utilities/window';
import { AlertModal } from './AlertModal';
import { RowTransparent } from './layout';

interface TransparentBackgroundModalProps {
  /** A tap beside the card, Escape or the Back button. */
  onPress: () => void;
  /** What a screen reader calls the card. */
  label?: string;
  /** Keeps its place in the card while the children scroll. */
  fixed?: ReactNode;
  internalWrapperStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card for longer content in the middle of the dimmed screen: what has no room scrolls. */
export function TransparentBackgroundModal({
  onPress,
  label,
  fixed,
  internalWrapperStyle,
  children,
}: TransparentBackgroundModalProps) {
  const { rowHighlighted } = useTheme();
  const cardStyle: ViewStyle = {
    width: 0.8 * WINDOW_BREADTH,
    paddingBottom: spacing(2),
    backgroundColor: rowHighlighted,
  };
  return (
    <AlertModal aria-label={label} onClose={onPress} cardStyle={[cardStyle, internalWrapperStyle]}>
      {/* Comes first, so that opening the card moves the focus there and not to a control further down. */}
      {fixed}
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
        {children}
      </KeyboardAwareScrollView>
    </AlertModal>
  );
}

/** A row inside the card. */
export const TransparentRow = RowTransparent;

/** Between sections of the card. */
export const Divider = styled(View)((theme) => ({
  marginVertical: spacing(2),
  borderBottomWidth: theme.borderWidth,
  borderColor: theme.border,
}));
