import { StyledSection } from '@/shared/components/layout';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { Label } from '@/shared/typography';

interface ClubTextProps {
  title: string;
  children: string;
}

export const ClubText = ({ title, children }: ClubTextProps) => (
  <StyledSection>
    <Label>{title}</Label>
    <TextBlockWithShowMore text={children} numberOfLines={6} />
  </StyledSection>
);
