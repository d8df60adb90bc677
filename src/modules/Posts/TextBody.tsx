/*
 * Shows a post's text with at most six lines at first, or nothing when `text` is missing or empty,
 * even if there is a `richText`.
 */
import { View } from 'react-native';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { styled } from '@/shared/theme/styled';

interface TextBodyProps {
  text?: string | null;
  richText?: string | null;
}

/** What a rider wrote. A press expands a long text. */
export const TextBody = ({ text, richText }: TextBodyProps) =>
  text ? (
    <Container>
      <TextBlockWithShowMore text={text} richText={richText} numberOfLines={6} />
    </Container>
  ) : null;

const Container = styled(View)({ paddingBottom: 10 });
