import type { ReactNode } from 'react';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title5 } from '@/shared/typography';

interface HeroButtonProps {
  title: string;
  /** For screen readers. It starts with the title. */
  accessibilityLabel: string;
  onPress: () => void;
  /** An icon of 50 by 50 points. */
  children: ReactNode;
}

/** A button beside the rider's avatar. */
export const HeroButton = ({ title, children, ...button }: HeroButtonProps) => (
  <Column accessibilityRole="button" {...button}>
    {children}
    <Title>{title}</Title>
  </Column>
);

const Column = styled(Touchable)({ maxWidth: '100%', alignItems: 'center' });
// The icons have an empty edge.
const Title = styled(Title5)({ marginTop: -spacing(1), textAlign: 'center', textTransform: 'uppercase' });
