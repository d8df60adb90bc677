import { useRoute } from '@react-navigation/native';
import { Children, type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TabBarStack } from '@/model/routes';
import { animate, spring } from '@/platform/motion';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { BareModal } from '@/shared/modals/BareModal';
import { BlackPortal } from '@/shared/portals/BlackPortal';
import { colors } from '@/shared/theme/colors';
import { floatingShadow } from '@/shared/theme/shadows';
import { spacing, TABBAR_HEIGHT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { COMPOSE_SIZES, ComposeButtonIcon, ComposeButtonLabel, StyledComposeButton } from './ComposeButton';
import { useIsViewVisible } from './useIsViewVisible';

interface MultiActionButtonProps {
  /** The menu's entries, usually each a `ComposeButton`. */
  children: ReactNode;
  /** Wraps the closed button's plus, for instance in a hint about it. */
  renderComposeIcon?: (plus: ReactNode) => ReactNode;
  /** How far it is moved up, to make room for something at the bottom of the screen. */
  raisedBy?: number;
}

/** A floating plus button that opens a menu of what the rider can create on this screen. */
export const MultiActionButton = (props: MultiActionButtonProps) =>
  // Unmounted while the screen is covered, so that the menu is closed when the rider comes back.
  useIsViewVisible() && <FloatingButton {...props} />;

function FloatingButton({
  children,
  renderComposeIcon = renderUnchanged,
  raisedBy = 0,
}: MultiActionButtonProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const { name: screen } = useRoute();
  const { bottom, right } = useSafeAreaInsets();
  const isOverTabs = tabRoots.includes(screen);
  const corner = {
    right: right + spacing(2),
    bottom: bottom + spacing(2) + (isOverTabs ? TABBAR_HEIGHT : 0),
  };

  const [translateY] = useState(() => new Animated.Value(-raisedBy));
  useEffect(() => animate(translateY, -raisedBy, 100), [translateY, raisedBy]);

  /** From 0, closed, to 1, open. */
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => spring(progress, isOpen ? 1 : 0), [progress, isOpen]);
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  const plus = (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name={IconNames.Plus} size={50} color={colors.white} />
    </Animated.View>
  );

  const label = I18n.t('client.components.composeButton.open');
  const count = Children.count(children);
  return (
    <>
      <BlackPortal name="compose-button">
        <Animated.View
          pointerEvents="none"
          style={[styles.backdrop, { opacity: between(progress, 0, [0, 0.6]) }]}
        />
        <Animated.View style={[styles.corner, corner, { transform: [{ translateY }] }]}>
          <PlusButton
            accessibilityRole="button"
            accessibilityLabel={label}
            aria-expanded={isOpen}
            onPress={() => setOpen(true)}
          >
            {renderComposeIcon(plus)}
          </PlusButton>
        </Animated.View>
      </BlackPortal>
      {/* Gone at once when it is closed, while the backdrop and the plus below it move back. */}
      <BareModal isOpen={isOpen} shape="menu" label={label} onClose={close} onPressOutside={close}>
        <Column style={{ ...corner, bottom: corner.bottom + raisedBy }}>
          {Children.map(children, (entry, index) => {
            // The entries appear one after the other, starting next to the button.
            const start = count === 1 ? 0.5 : 1 - (index + 1) / count;
            const style = {
              opacity: between(progress, start, [0, 1]),
              transform: [{ translateY: between(progress, start, [20, 0]) }],
            };
            return entry && <Animated.View style={style}>{entry}</Animated.View>;
          })}
          <StyledComposeButton accessibilityRole="button" size="m" onPress={close}>
            <ComposeButtonLabel>{I18n.t('client.components.composeButton.close')}</ComposeButtonLabel>
            <ComposeButtonIcon>{plus}</ComposeButtonIcon>
          </StyledComposeButton>
        </Column>
      </BareModal>
    </>
  );
}

const tabRoots: readonly string[] = Object.values(TabBarStack);
const renderUnchanged = (icon: ReactNode) => icon;

/** Follows the progress from `start` to 1. */
const between = (progress: Animated.Value, start: number, outputRange: [number, number]) =>
  progress.interpolate({ inputRange: [start, 1], outputRange, extrapolate: 'clamp' });

const styles = StyleSheet.create({
  // Without `zIndex`, the screens would cover the portal.
  backdrop: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: colors.black },
  corner: { position: 'absolute', zIndex: 1 },
});
const PlusButton = styled(Touchable)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: COMPOSE_SIZES.m,
  height: COMPOSE_SIZES.m,
  borderRadius: COMPOSE_SIZES.m / 2,
  backgroundColor: theme.buttonPrimary,
  ...floatingShadow,
}));
const Column = styled(View)({ position: 'absolute', gap: spacing(2) });
