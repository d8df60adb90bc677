import { type ComponentType, Fragment } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { textLimits } from '@/model/textLimits';
import { Text } from '@/platform/texts';
import { Fonts } from '@/shared/theme/fonts';
import { styled } from '@/shared/theme/styled';
import { EntityType, parse } from './entities';
import { HashtagText } from './HashtagText';
import { Hyperlink } from './Hyperlink';
import { MentionText } from './MentionText';
import { truncateRichText } from './truncateRichText';

export interface RichTextProps {
  text?: string | null;
  /** The text with mention tokens. Takes precedence over `text`. */
  richText?: string | null;
  /** The kinds of entities that are recognised; all by default. */
  enabled?: readonly EntityType[];
  /** If false, the text inherits the colour of the surrounding text. */
  isThemed?: boolean;
  linkStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A text with pressable mentions, hashtags and links. */
export function RichText({ text, richText, enabled, isThemed = true, linkStyle, textStyle }: RichTextProps) {
  const Container = isThemed ? ThemedText : PlainText;
  return (
    <Container style={textStyle}>
      {parse(truncateRichText(richText ?? text ?? '', MAX_RENDERED_LENGTH), enabled).map(
        ({ type, entity, indices }) => {
          const EntityComponent = entityComponents[type];
          // Plain text needs no component. That matters, because a feed renders many texts.
          return EntityComponent ? (
            <EntityComponent key={indices[0]} entity={entity} linkStyle={linkStyle} />
          ) : (
            <Fragment key={indices[0]}>{entity}</Fragment>
          );
        },
      )}
    </Container>
  );
}

/** More than the input allows. Old or imported texts may be much longer, and would block rendering for seconds. */
const MAX_RENDERED_LENGTH = 2 * textLimits.text;

/** Renders one entity. */
type EntityComponent = ComponentType<{ entity: string; linkStyle?: StyleProp<TextStyle> }>;

const entityComponents: Readonly<Partial<Record<EntityType, EntityComponent>>> = {
  [EntityType.MENTION]: ({ entity, linkStyle }) => (
    <MentionText mention={entity} linkStyle={linkStyle} highlightOwnMentions />
  ),
  [EntityType.HASHTAG]: ({ entity }) => <HashtagText hashtag={entity} />,
  [EntityType.HYPERLINK]: ({ entity, linkStyle }) => <Hyperlink linkStyle={linkStyle}>{entity}</Hyperlink>,
};

const PlainText = styled(Text)({ fontFamily: Fonts.OVERPASS_REGULAR });
const ThemedText = styled(PlainText)((theme) => ({ color: theme.textDefault }));
