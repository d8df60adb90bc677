import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Title5 } from '@/shared/typography';

interface HeroButtonProps {
  title: string;
  /** For screen readers. It starts with the title. */
  accessibilityLabel: string;
  /** Highlights the button. */
  isHighlighted?: boolean;
  onPress: () => void;
  /** Renders the icon, 50 by 50 points, in the given colour. */
  children: (color: string) => ReactNode;
}

/** A button beside the rider's avatar. */
export function HeroButton({ title, isHighlighted = false, children, ...button }: HeroButtonProps) {
  const { textHighContrast, background, buttonPrimary } = useTheme();
  return (
    <Column accessibilityRole="button" {...button}>
      <IconCircle style={{ backgroundColor: isHighlighted ? buttonPrimary : background }}>
        {children(isHighlighted ? colors.white : textHighContrast)}
      </IconCircle>
      <Title5 numberOfLines={1} textTransform="uppercase">
        {title}
      </Title5>
    </Column>
  );
}

const Column = styled(Touchable)({ maxWidth: '100%', alignItems: 'center', gap: spacing(0.5) });
const IconCircle = styled(View)({ borderRadius: 25 });
