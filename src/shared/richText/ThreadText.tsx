import { useContext, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { ModalPage } from '@/shared/modals/ModalPage';
import { spacing } from '@/shared/theme/sizes';
import { RichText, type RichTextProps } from './RichText';
import { SourceContext } from './SourceContext';
import { ShowText, TextBlockWithShowMore } from './TextBlockWithShowMore';

/** More lines would push the other messages off the screen. */
const MAX_LINES = 15;
/** In characters: the largest font on the smallest phone. */
const MIN_LINE_LENGTH = 10;

type ThreadTextProps = RichTextProps & {
  /** The author's name. */
  author: string;
};

/** The text of a comment or a message, cut if it is long. */
export function ThreadText({ author, ...props }: ThreadTextProps) {
  const fullText = props.richText ?? props.text ?? '';
  // Most texts are so short that they need no measuring.
  const isShort = fullText.split('\n').length + fullText.length / MIN_LINE_LENGTH <= MAX_LINES;
  return isShort ? <RichText {...props} /> : <LongText author={author} {...props} />;
}

/** Opens the full text on a page of its own. Threads grow upwards, so expanding the row would show its end. */
function LongText({ author, ...props }: ThreadTextProps) {
  const { text, richText, enabled, linkStyle } = props;
  const source = useContext(SourceContext);
  const { bottom } = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <TextBlockWithShowMore
        {...props}
        numberOfLines={MAX_LINES}
        containerStyle={styles.row}
        renderViewMore={() => (
          <ShowText style={linkStyle} onPress={() => setIsOpen(true)}>
            {I18n.t('client.components.showMore.readMore')}
          </ShowText>
        )}
      />
      <ModalPage title={author} isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <SourceContext value={source}>
          <ScrollView contentContainerStyle={[styles.page, { paddingBottom: spacing(2) + bottom }]}>
            <RichText text={text} richText={richText} enabled={enabled} textStyle={styles.reading} />
          </ScrollView>
        </SourceContext>
      </ModalPage>
    </>
  );
}

const styles = StyleSheet.create({
  // Leaves space for the time of the message.
  row: { flexGrow: 1, flexShrink: 1, maxWidth: '100%' },
  page: { padding: spacing(2) },
  reading: { fontSize: 16, lineHeight: 22 },
});
