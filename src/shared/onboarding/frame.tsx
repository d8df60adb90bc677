import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { DarkPremiumThemeProvider } from '@/shared/theme/premiumTheme';
import { styled } from '@/shared/theme/styled';

/** Sign-in, sign-up and onboarding are always dark, whatever the rider has set. */
export function Wrapper({ children }: { children: ReactNode }) {
  return (
    <DarkPremiumThemeProvider>
      <Frame>{children}</Frame>
    </DarkPremiumThemeProvider>
  );
}

const Frame = styled(View)({ flex: 1, backgroundColor: colors.black });
