/*
 * Stacks an icon in the theme's highlight colour above the children it is given, and exports the
 * title style that goes with them. The parent decides on the contents, so the times and the place
 * share one layout.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge } from '@/shared/typography';

interface FactProps {
  icon: IconNames;
  children: ReactNode;
}

/** A fact about the event, under an icon. */
export function Fact({ icon, children }: FactProps) {
  const { iconHighlight } = useTheme();
  return (
    <View>
      <Icon name={icon} size={32} color={iconHighlight} style={iconStyle} />
      {children}
    </View>
  );
}

/**
 * Has no margin below, so that the lines after it stay close to the title.
 */
export const FactTitle = styled(BodyLarge)({ marginBottom: 0 });

// The icon has a margin of its own.
const iconStyle = { marginLeft: -spacing(0.5), marginBottom: spacing(0.5) };
