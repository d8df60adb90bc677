import { View } from 'react-native';
import { Tach } from '@/shared/onboarding/headers';
import { styled } from '@/shared/theme/styled';

/** The drawing above the first and the last step. */
export const FullTach = () => (
  <Band>
    <Tach progress="full" width={140} height={240} />
  </Band>
);

const Band = styled(View)({ height: 120, alignItems: 'center', justifyContent: 'center' });
