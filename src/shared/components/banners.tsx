import { Body } from '@/shared/typography';
import { StyledSection } from './layout';

/** Warns about what is near it. */
export const BannerWarning = ({ message }: { message: string }) => (
  <StyledSection role="alert">
    <Body color="warning" mb={0}>
      {message}
    </Body>
  </StyledSection>
);
