import { type ComponentType, Fragment } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { textLimits } from '@/model/textLimits';
import { Text } from '@/platform/texts';
import { Fonts } from '@/shared/theme/fonts';
import { styled } from '@/shared/theme/styled';
import { beginningOf } from './beginningOf';
import { EntityType, parse } from './entities';
import { HashtagText } from './HashtagText';
import { Hyperlink } from './Hyperlink';
import { MentionText } from './MentionText';

export interface RichTextProps {
  text?: string | null;
  /** With mention tokens; goes before `text`. */
  richText?: string | null;
  /** What is found in the text; all kinds when absent. */
  enabled?: readonly EntityType[];
  /** Without the theme, it takes the colour of the text around it. */
  isThemed?: boolean;
  linkStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A text whose mentions, hashtags and links can be pressed. */
export function RichText({ text, richText, enabled, isThemed = true, linkStyle, textStyle }: RichTextProps) {
  const Whole = isThemed ? ThemedText : PlainText;
  return (
    <Whole style={textStyle}>
      {parse(beginningOf(richText ?? text ?? '', MOST_DRAWN), enabled).map(({ type, entity, indices }) => {
        const Part = parts[type];
        // Plain stretches are bare texts: most texts are nothing else, and a feed draws many.
        return Part ? (
          <Part key={indices[0]} entity={entity} linkStyle={linkStyle} />
        ) : (
          <Fragment key={indices[0]}>{entity}</Fragment>
        );
      })}
    </Whole>
  );
}

/**
 * Nobody can write that much. What came without a limit, from long ago or from elsewhere, would hold the screen still for
 * seconds.
 */
const MOST_DRAWN = 2 * textLimits.text;

/** Draws one stretch of a text. */
type Part = ComponentType<{ entity: string; linkStyle?: StyleProp<TextStyle> }>;

const parts: Readonly<Partial<Record<EntityType, Part>>> = {
  [EntityType.MENTION]: ({ entity, linkStyle }) => (
    <MentionText mention={entity} linkStyle={linkStyle} highlightOwnMentions />
  ),
  [EntityType.HASHTAG]: ({ entity }) => <HashtagText hashtag={entity} />,
  [EntityType.HYPERLINK]: ({ entity, linkStyle }) => <Hyperlink linkStyle={linkStyle}>{entity}</Hyperlink>,
};

const PlainText = styled(Text)({ fontFamily: Fonts.OVERPASS_REGULAR });
const ThemedText = styled(PlainText)((theme) => ({ color: theme.textDefault }));
