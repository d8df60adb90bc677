import { useState } from 'react';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { ShowMoreText } from '@/shared/richText/ShowMoreText';
import { TextBlockWithShowMore } from '@/shared/richText/TextBlockWithShowMore';
import { BodySmall, OverpassBold } from '@/shared/typography';
import { Example, Group } from './Group';

const sampleText =
  'Ride with <@brumo://user?id=5f2a&username=Road%20King> and <@brumo://club?id=c7&name=Dawn%20Patrol> to the #Alps, see https://links.brumo.test/alps?day=1. ';

export const Texts = () => (
  <Group title="Texts of riders">
    <Example name="Short, and with a link below it that opens and closes it">
      <TextBlockWithShowMore numberOfLines={6} richText={sampleText} />
      <TextBlockWithShowMore numberOfLines={6} richText={sampleText.repeat(5)} />
    </Example>
    <Example name="Short, and opened for good by its faded end">
      <ShowMoreText>
        <OverpassBold>Lena </OverpassBold>
        <BodySmall mb={0}>Nice!</BodySmall>
      </ShowMoreText>
      <ShowMoreText>
        <OverpassBold>Lena </OverpassBold>
        {'What a day, and what a road. '.repeat(8)}
      </ShowMoreText>
    </Example>
    <Editor />
  </Group>
);

function Editor() {
  const [text, setText] = useState(sampleText);
  return (
    <Example name="Being written">
      <MentionsSearch
        value={text}
        onChangeRichText={setText}
        placeholder="What happened?"
        autofocus={false}
      />
    </Example>
  );
}
