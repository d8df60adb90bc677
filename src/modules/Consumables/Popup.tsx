/*
 * Wraps content in a modal card and puts a cross over its top right corner. The cross and the
 * optional `page` go into the card's header, the children into its body. There is no state here:
 * both the card and the cross report to `onClose`, and the owner decides what happens.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { ModalCard } from '@/shared/modals/ModalCard';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

interface PopupProps {
  /** The name for screen readers. */
  label: string;
  /**
   * Has to make the owner stop rendering the popup, which can't hide itself.
   */
  onClose: () => void;
  /**
   * Applies to the whole card, not to `page`.
   */
  style?: StyleProp<ViewStyle>;
  /** Content that scrolls by itself and shrinks on small screens. */
  page?: ReactNode;
  /**
   * Goes below `page`, in the body of the card.
   */
  children?: ReactNode;
}

/** A modal card with a close button in its corner. */
export function Popup({ label, onClose, style, page, children }: PopupProps) {
  return (
    <ModalCard
      waitsForOthers
      label={label}
      onClose={onClose}
      style={style}
      header={
        <>
          <Corner
            accessibilityRole="button"
            accessibilityLabel={I18n.t('client.components.composeButton.close')}
            onPress={onClose}
          >
            <Disc>
              <Icon name={IconNames.X} size={28} color={colors.white} />
            </Disc>
          </Corner>
          {page}
        </>
      }
    >
      {children}
    </ModalCard>
  );
}

/**
 * Takes no room in the header, so `page` begins at the card's top edge. `page` is rendered after
 * the cross and would cover it without the `zIndex`.
 */
const Corner = styled(IconTouchArea)({
  position: 'absolute',
  zIndex: 1,
  top: spacing(0.5),
  right: spacing(0.5),
  borderRadius: 22,
});
/** Keeps the close button readable on any picture. */
const Disc = styled(View)({
  width: 32,
  height: 32,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 16,
  backgroundColor: withAlpha(colors.black, 60),
});
