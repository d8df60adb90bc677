import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/platform/Picture';
import { BrumoLogo, Footer } from '@/shared/onboarding/footers';
import { Wrapper as DarkFrame } from '@/shared/onboarding/frame';
import { Wrapper } from '@/shared/onboarding/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The layout of all sign-in and sign-up forms. */
export function FormScreen({ children }: { children: ReactNode }) {
  return (
    <DarkFrame>
      <Picture source={require('../../../assets/road.svg')} contentFit="cover" style={styles.road} />
      <Wrapper>
        <Form>{children}</Form>
        <Footer style={styles.footer}>
          <BrumoLogo width={100} />
        </Footer>
      </Wrapper>
    </DarkFrame>
  );
}

const styles = StyleSheet.create({
  // Faint, so that the form stays readable.
  road: { ...StyleSheet.absoluteFill, opacity: 0.16 },
  footer: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
});

const Form = styled(View)({
  flexGrow: 1,
  justifyContent: 'center',
  alignSelf: 'center',
  width: '100%',
  maxWidth: 480,
  padding: spacing(2),
});
