import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { StyledSection } from './layout';

/** A warning about the content near it. */
export const BannerWarning = ({ message }: { message: string }) => (
  <StyledSection role="alert">
    <Warning>{message}</Warning>
  </StyledSection>
);

const Warning = styled(Body)((theme) => ({ color: theme.textWarning, marginBottom: 0 }));
