import type { ReactNode } from 'react';
import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { LogoFooter } from '@/shared/wayIn/footers';
import { Wrapper as DarkFrame } from '@/shared/wayIn/frame';
import { Wrapper } from '@/shared/wayIn/layout';

/** What the forms of visitors have in common. */
export function FormScreen({ children }: { children: ReactNode }) {
  return (
    <DarkFrame>
      <Wrapper>
        <Form>{children}</Form>
        <LogoFooter />
      </Wrapper>
    </DarkFrame>
  );
}

const Form = styled(View)({
  flexGrow: 1,
  justifyContent: 'center',
  alignSelf: 'center',
  width: '100%',
  maxWidth: 480,
  padding: spacing(2),
});
