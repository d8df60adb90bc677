import { useRoute } from '@react-navigation/native';
import { Children, type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TabBarStack } from '@/model/routes';
import { Entrance } from '@/platform/Entrance';
import { animate } from '@/platform/motion';
import { useTextScale } from '@/platform/texts';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { BareModal } from '@/shared/modals/BareModal';
import { BlackPortal } from '@/shared/portals/BlackPortal';
import { colors } from '@/shared/theme/colors';
import { floatingShadow } from '@/shared/theme/shadows';
import { LARGE_TEXT_LIMIT, spacing, TABBAR_HEIGHT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { COMPOSE_SIZES, PillLabel } from './ComposeButton';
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

  const label = I18n.t('client.components.composeButton.open');
  const entries = Children.toArray(children);
  return (
    <>
      <BlackPortal name="compose-button">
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
      <BareModal isOpen={isOpen} shape="menu" label={label} onClose={close} onPressOutside={close}>
        <Column style={{ ...corner, bottom: corner.bottom + raisedBy }}>
          {Children.map(entries, (entry, index) => (
            // The entries appear one after the other, starting next to the button.
            <Entrance y={20} fadesIn delay={(entries.length - 1 - index) * STEP_MS}>
              {entry}
            </Entrance>
          ))}
          <CloseButton onPress={close} />
        </Column>
      </BareModal>
    </>
  );
}

const STEP_MS = 30;
const tabRoots: readonly string[] = Object.values(TabBarStack);
const renderUnchanged = (icon: ReactNode) => icon;
const plus = <Icon name={IconNames.Plus} size={50} color={colors.white} />;

/** Covers the plus and grows out of it: a pill slides into a frame of the same shape, which clips it. */
function CloseButton({ onPress }: { onPress: () => void }) {
  const width = WIDTH * useTextScale(LARGE_TEXT_LIMIT);
  return (
    <PillFrame accessibilityRole="button" onPress={onPress} style={{ width }}>
      <SlidingPill x={width - SIZE}>
        <Entrance fadesIn delay={100}>
          <PillLabel>{I18n.t('client.components.composeButton.close')}</PillLabel>
        </Entrance>
      </SlidingPill>
      <Entrance rotation={-45}>
        <Icon name={IconNames.Plus} size={50} color={colors.white} style={styles.cross} />
      </Entrance>
    </PillFrame>
  );
}

const SIZE = COMPOSE_SIZES.m;
/** The entries above are as wide, or all as wide as the longest of them. */
const WIDTH = spacing(20);

const styles = StyleSheet.create({
  // Without it, the screens would cover the portal.
  corner: { position: 'absolute', zIndex: 1 },
  cross: { transform: [{ rotate: '45deg' }] },
});
const PlusButton = styled(Touchable)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: SIZE,
  height: SIZE,
  borderRadius: SIZE / 2,
  backgroundColor: theme.buttonPrimary,
  ...floatingShadow,
}));
const Column = styled(View)({ position: 'absolute', gap: spacing(2) });
const PillFrame = styled(Touchable)({
  alignSelf: 'flex-end',
  alignItems: 'flex-end',
  justifyContent: 'center',
  height: SIZE,
  borderRadius: SIZE / 2,
  overflow: 'hidden',
});
const SlidingPill = styled(Entrance)((theme) => ({
  ...StyleSheet.absoluteFill,
  // The spring animation overshoots, and must not uncover the frame's other end.
  right: -SIZE / 2,
  justifyContent: 'center',
  paddingRight: 50 + SIZE / 2,
  borderRadius: SIZE / 2,
  backgroundColor: theme.buttonPrimary,
}));
