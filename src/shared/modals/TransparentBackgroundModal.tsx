import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ModalScrollView } from '@/platform/modals/ModalScrollView';
import { RowTransparent } from '@/shared/components/layout';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useWindowBreadth } from '@/shared/utilities/window';
import { BareModal, type BareModalProps } from './BareModal';

interface TransparentBackgroundModalProps extends Pick<BareModalProps, 'label' | 'waitsForOthers'> {
  /** Called for a tap beside the card, Escape and the Back button. */
  onPress: () => void;
  internalWrapperStyle?: StyleProp<ViewStyle>;
  /** Off for content that scrolls by itself and shrinks on small screens. */
  isScrollable?: boolean;
  /** The card's buttons, below the children. They don't scroll away with them. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** A card with square corners in the middle of the screen, above the keyboard. It appears without an animation. */
export function TransparentBackgroundModal({
  onPress,
  internalWrapperStyle,
  isScrollable = true,
  footer,
  children,
  ...modal
}: TransparentBackgroundModalProps) {
  const width = 0.8 * useWindowBreadth();
  return (
    <BareModal
      {...modal}
      isInstant
      shape="card"
      backdropColor={withAlpha(colors.gray2, '50')}
      onClose={onPress}
      onPressOutside={onPress}
    >
      <InternalWrapper style={[{ width }, internalWrapperStyle]}>
        {isScrollable ? (
          <ModalScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
            {children}
          </ModalScrollView>
        ) : (
          children
        )}
        {footer}
      </InternalWrapper>
    </BareModal>
  );
}

const InternalWrapper = styled(View)((theme) => ({
  maxHeight: '100%',
  paddingBottom: spacing(2),
  backgroundColor: theme.rowHighlighted,
  boxShadow: [{ offsetX: 0, offsetY: 3, blurRadius: 5, color: withAlpha(colors.black, '90') }],
}));

/** A row inside the card. */
export const TransparentRow = RowTransparent;

/** The space between the sections of the card. */
export const Divider = styled(View)({ marginVertical: spacing(2) });
