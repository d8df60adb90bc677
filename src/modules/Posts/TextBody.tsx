import { View } from 'react-native';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { styled } from '@/shared/theme/styled';
import { CARD_INSET } from './ItemWrapper';

interface TextBodyProps {
  text?: string | null;
  richText?: string | null;
}

/** What a rider wrote. A press expands a long text. */
export const TextBody = ({ text, richText }: TextBodyProps) =>
  text ? (
    <Container>
      <TextBlockWithShowMore text={text} richText={richText} numberOfLines={6} textStyle={textStyle} />
    </Container>
  ) : null;

const Container = styled(View)({ paddingHorizontal: CARD_INSET, paddingBottom: 10 });

/** Slightly larger than the texts around it. */
const textStyle = { fontSize: 15, lineHeight: 21 };
