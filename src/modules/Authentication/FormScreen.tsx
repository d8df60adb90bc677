/*
 * Puts the fields of a form into the dark frame, centred above the logo footer. The screens pass
 * only their content and inherit width and padding from here.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LogoFooter } from '@/shared/onboarding/footers';
import { Wrapper as DarkFrame } from '@/shared/onboarding/frame';
import { Content, Wrapper } from '@/shared/onboarding/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The layout of all sign-in and sign-up forms. */
export function FormScreen({ children }: { children: ReactNode }) {
  return (
    <DarkFrame>
      <Wrapper isBelowHeader>
        <Page>
          <Form>{children}</Form>
        </Page>
        <LogoFooter />
      </Wrapper>
    </DarkFrame>
  );
}

const Page = styled(Content)({ justifyContent: 'center' });
/**
 * Fills narrow screens and stops growing at 480: a window 400 wide can use its full width, one
 * 1000 wide leaves the rest empty on both sides.
 */
const Form = styled(View)({
  alignSelf: 'center',
  width: '100%',
  maxWidth: 480,
  padding: spacing(2),
});
