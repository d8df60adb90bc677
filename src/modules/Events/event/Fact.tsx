import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { OnwardsIcon } from '@/shared/icons/fixedIcons';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge } from '@/shared/typography';

interface FactProps {
  icon: IconNames;
  /** Pressed, it leads somewhere. */
  isWay?: boolean;
  children: ReactNode;
}

/** Something to know about the event, beside the drawing that stands for it. */
export function Fact({ icon, isWay, children }: FactProps) {
  const { iconHighlight } = useTheme();
  return (
    <Line>
      <Icon name={icon} size={32} color={iconHighlight} />
      <Texts>{children}</Texts>
      {isWay && <OnwardsIcon style={{ alignSelf: 'center', marginRight: -spacing(1) }} />}
    </Line>
  );
}

export const FactTitle = styled(BodyLarge)({ marginBottom: 0 });

// The drawings have room around them.
const Line = styled(View)({ flexDirection: 'row', gap: spacing(1), marginLeft: -spacing(0.5) });
/** The first line stands level with the drawing. */
const Texts = styled(View)({ flex: 1, paddingVertical: 4 });
