import { View } from 'react-native';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { styled } from '@/shared/theme/styled';
import { CARD_INSET } from './ItemWrapper';

interface TextBodyProps {
  text?: string | null;
  richText?: string | null;
}

/** What a rider wrote. Long texts open at a press. */
export const TextBody = ({ text, richText }: TextBodyProps) =>
  text ? (
    <Room>
      <TextBlockWithShowMore text={text} richText={richText} numberOfLines={6} textStyle={reading} />
    </Room>
  ) : null;

const Room = styled(View)({ paddingHorizontal: CARD_INSET, paddingBottom: 10 });

/** A little larger than what stands around it. */
const reading = { fontSize: 15, lineHeight: 21 };
