/*
 * Stacks up to three optional texts, each turned into a string by `formatTextElement`, and leaves
 * out those that are absent. The body is collapsed to six lines by `TextBlockWithShowMore`.
 */
import { View } from 'react-native';
import type { TextSegmentAttachment } from '@/model/records/attachment';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { OverpassBold, OverpassReg } from '@/shared/typography';
import { formatTextElement } from './formatTextElement';

/** A heading, a line and a text. */
export function TextSegment({ title, subTitle, body }: Omit<TextSegmentAttachment, 'contentType'>) {
  // Formatted before the check, because a body that exists can still give an empty text, such as a
  // time that is null. The condition below then renders null instead of an empty string.
  const text = body && formatTextElement(body);
  return (
    <Container>
      {title && <Title numberOfLines={2}>{formatTextElement(title)}</Title>}
      {subTitle && <Subtitle numberOfLines={2}>{formatTextElement(subTitle)}</Subtitle>}
      {text ? <TextBlockWithShowMore text={text} richText={text} numberOfLines={6} /> : null}
    </Container>
  );
}

const Container = styled(View)({ gap: spacing(0.5), paddingBottom: spacing(1) });
const Title = styled(OverpassBold)({ fontSize: 18, lineHeight: 24 });
const Subtitle = styled(OverpassReg)((theme) => ({
  fontSize: 16,
  lineHeight: 21,
  color: theme.textLowContrast,
}));
