import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge } from '@/shared/typography';

interface InfoRowProps {
  icon: IconNames;
  children: ReactNode;
}

/** A row with an icon and a fact about the event. */
export function InfoRow({ icon, children }: InfoRowProps) {
  const { iconHighlight } = useTheme();
  return (
    <Line>
      <Icon name={icon} size={32} color={iconHighlight} />
      <Texts>{children}</Texts>
    </Line>
  );
}

export const InfoTitle = styled(BodyLarge)({ marginBottom: 0 });

// The icons have a margin of their own.
const Line = styled(View)({ flexDirection: 'row', gap: spacing(1), marginLeft: -spacing(0.5) });
/** Aligns the first line with the icon. */
const Texts = styled(View)({ flex: 1, paddingVertical: 4 });
