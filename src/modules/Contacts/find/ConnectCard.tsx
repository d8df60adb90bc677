import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyLarge, Title3 } from '@/shared/typography';

interface Props {
  title: string;
  text: string;
  /** The button that gives access. */
  children: ReactNode;
}

/** Explains why to give access to the address book or to Facebook. */
export const ConnectCard = ({ title, text, children }: Props) => (
  <ThemedScrollView contentContainerStyle={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Card>
      <Title3 role="heading" align="center" textTransform="uppercase">
        {title}
      </Title3>
      <BodyLarge align="center">{text}</BodyLarge>
      {children}
    </Card>
  </ThemedScrollView>
);

const Card = styled(View)({
  alignItems: 'center',
  gap: spacing(2),
  width: '100%',
  maxWidth: 420,
  padding: spacing(3),
  // Centres the card in the space above the floating button.
  marginBottom: spacing(9),
});
