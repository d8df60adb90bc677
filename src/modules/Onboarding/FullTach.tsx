import { View } from 'react-native';
import { Tach } from '@/shared/onboarding/headers';
import { styled } from '@/shared/theme/styled';

/** The drawing above the first and the last step. */
export const FullTach = () => (
  <Container>
    <Tach progress="full" width={140} height={240} />
  </Container>
);

const Container = styled(View)({ height: 120, alignItems: 'center', justifyContent: 'center' });
