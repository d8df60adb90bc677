import type { ReactNode } from 'react';
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';

export const DocumentPage = ({ children }: { children: ReactNode }) => (
  <ThemedBackground>
    <ThemedScrollView contentContainerStyle={{ padding: spacing(2), paddingBottom: spacing(6) }}>
      {children}
    </ThemedScrollView>
  </ThemedBackground>
);
