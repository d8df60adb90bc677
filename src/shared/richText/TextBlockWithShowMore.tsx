import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import { LightView } from '@/platform/lightViews';
import { Touchable } from '@/shared/components/Touchable';
import { Fonts } from '@/shared/theme/fonts';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';
import { RichText, type RichTextProps } from './RichText';
import { SourceContext } from './SourceContext';
import { truncateRichText } from './truncateRichText';
import { ViewMoreText } from './ViewMoreText';

interface TextBlockWithShowMoreProps extends RichTextProps {
  /** 0 shows the whole text. */
  numberOfLines: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** Replace the default links. Each gets the function that expands or collapses the text. */
  renderViewMore?: (open: () => void) => ReactNode;
  renderViewLess?: (close: () => void) => ReactNode;
}

/** Shows a few lines of text, with a link below that expands and collapses it. */
export function TextBlockWithShowMore({
  text,
  richText,
  numberOfLines,
  textStyle,
  containerStyle = styles.container,
  renderViewMore = showMore,
  renderViewLess = showLess,
  ...textProps
}: TextBlockWithShowMoreProps) {
  const source = useContext(SourceContext);
  const fullText = richText ?? text ?? '';
  const beginning = numberOfLines ? truncateRichText(fullText, numberOfLines * MAX_LINE_LENGTH) : fullText;
  const style = { ...styles.text, ...StyleSheet.flatten(textStyle) };
  return (
    <LightView style={containerStyle}>
      <ViewMoreText
        // Remounts for another text, so that it is measured again.
        key={fullText}
        name={source ? `${source} ${fullText}` : undefined}
        numberOfLines={numberOfLines}
        textStyle={{ ...style, lineHeight: style.lineHeight ?? styles.text.lineHeight }}
        renderViewMore={renderViewMore}
        renderViewLess={renderViewLess}
        hasMore={beginning !== fullText}
      >
        {(isOpen) => <RichText {...textProps} text={isOpen ? fullText : beginning} textStyle={style} />}
      </ViewMoreText>
    </LightView>
  );
}

/** In characters. Text beyond that many lines doesn't have to be laid out before the rider expands it. */
const MAX_LINE_LENGTH = 500;

const showMore = (open: () => void) => (
  <ShowText onPress={open}>{I18n.t('client.components.showMore.readMore')}</ShowText>
);
const showLess = (close: () => void) => (
  <ShowText onPress={close}>{I18n.t('client.components.showMore.readLess')}</ShowText>
);

interface ShowTextProps {
  children: string;
  style?: StyleProp<TextStyle>;
  onPress: () => void;
}

const ShowText = ({ children, style, onPress }: ShowTextProps) => (
  <ShowTextButton accessibilityRole="button" onPress={onPress}>
    <ReadMoreText align="right" style={style}>
      {children}
    </ReadMoreText>
  </ShowTextButton>
);

export const ReadMoreText = styled(BodySmall)((theme) => ({
  marginBottom: 0,
  textTransform: 'uppercase',
  color: theme.textButtonPrimary,
}));
// High enough for a thumb; half of the height overlaps the space around the link.
const ShowTextButton = styled(Touchable)({
  alignSelf: 'flex-end',
  justifyContent: 'center',
  minHeight: 44,
  marginVertical: -spacing(1),
  paddingLeft: spacing(2),
});

const styles = StyleSheet.create({
  container: { width: '100%' },
  text: { fontFamily: Fonts.OVERPASS_REGULAR, fontSize: 14, lineHeight: 18 },
});
