/*
 * Provides the bottom bars of the onboarding screens. `LogoFooter` and `NextBackFooter` both build
 * on `Footer`, which gives them the same minimum height and the theme's background.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Picture } from '@/platform/Picture';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/**
 * Only the width is given. The height follows from the aspect ratio: a width of 100 makes it about
 * 19.
 */
export function BrumoLogo({ width }: { width: number }) {
  return (
    <Picture
      source={require('../../../assets/wordmark/light.svg')}
      accessibilityLabel="Brumo"
      contentFit="contain"
      style={{ width, aspectRatio: 5.26 }}
    />
  );
}

export const Footer = styled(View)((theme) => ({ minHeight: 100, backgroundColor: theme.background }));

export function LogoFooter() {
  return (
    <Footer style={{ alignItems: 'center', justifyContent: 'center' }}>
      <BrumoLogo width={100} />
    </Footer>
  );
}

interface NextBackFooterProps {
  /** Shown on the left. */
  BackButtonComponent?: ReactNode;
  /** Shown on the right, even without a back button. */
  NextButtonComponent?: ReactNode;
}

/**
 * Both halves are rendered even when a button is missing. The empty one still takes its share of
 * the row, which keeps the other button at its own side.
 */
export function NextBackFooter({ BackButtonComponent, NextButtonComponent }: NextBackFooterProps) {
  return (
    <Controls>
      <Half style={{ paddingLeft: spacing(3) }}>
        <Shrinking>{BackButtonComponent}</Shrinking>
      </Half>
      <Half style={{ justifyContent: 'flex-end', paddingRight: spacing(3) }}>
        <Shrinking>{NextButtonComponent}</Shrinking>
      </Half>
    </Controls>
  );
}

const Controls = styled(Footer)({ flexDirection: 'row', alignItems: 'center' });
/**
 * The equal `flex` splits the row in the middle, whatever the lengths of the titles.
 */
const Half = styled(View)({ flex: 1, flexDirection: 'row' });
/** Gives the buttons no more than their half, so that long titles shrink. */
const Shrinking = styled(View)({ flexShrink: 1 });
