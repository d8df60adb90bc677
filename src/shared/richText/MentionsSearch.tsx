import {
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { textLimits } from '@/model/textLimits';
import { ColoredTextInput, placeCursor } from '@/platform/ColoredTextInput';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { getGrowingTextInputStyles, maxLengthMessage, SubInput } from '@/shared/forms/formControls';
import { useInputFocus } from '@/shared/hooks/useInputFocus';
import type { Suggestion } from '@/shared/search/ResultsList';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { EntityType } from './entities';
import { MentionSuggestions } from './MentionSuggestions';
import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getMentionPartSuggestionKeywords,
  measureCommonEnds,
  mentionTextOf,
  type ParsedValue,
  parseValue,
  type Selection,
} from './mentionParts';

export interface MentionsSearchHandle {
  /** Inserts "@" at the cursor. */
  atPress(): void;
}

interface MentionsSearchProps {
  ref?: Ref<MentionsSearchHandle>;
  /** The text with mention tokens. This is a controlled input. */
  value: string;
  onChangeRichText: (richText: string) => void;
  placeholder?: string;
  accessibilityLabel?: string;
  autofocus?: boolean;
  /** Called when the suggestions open or close. */
  onModifyingSearch?: (isSearching: boolean) => void;
  searchBoxPosition?: 'top' | 'bottom';
}

/** A text input with mentions of riders and clubs. It takes the width that is left in a row. */
export function MentionsSearch({
  ref,
  value,
  onChangeRichText,
  placeholder,
  accessibilityLabel = placeholder,
  autofocus = true,
  onModifyingSearch,
  searchBoxPosition = 'bottom',
}: MentionsSearchProps) {
  const theme = useTheme();
  const [input, focusSoon] = useInputFocus();
  const box = useRef<View>(null);
  const [height, setHeight] = useState(0);
  const [keyword, setKeyword] = useState<string>();
  const isSearching = keyword !== undefined;
  const parsed = parseValue(value);
  // The text that the next keystroke changes. Not `parsed`: slow phones may report several keystrokes before the first
  // one is rendered.
  const latest = useRef<ParsedValue & { value?: string }>(parsed);
  const selection = useRef<Selection>({ start: 0, end: 0 });
  const cursorToPlace = useRef<number>(undefined);

  function change(richText: string, cursor: number): void {
    latest.current = { value: richText, ...parseValue(richText) };
    selection.current = { start: cursor, end: cursor };
    onChangeRichText(richText);
    const { parts, plainText } = latest.current;
    setKeyword(getMentionPartSuggestionKeywords(parts, plainText, selection.current));
  }

  function changeText(text: string): void {
    const { parts, plainText } = latest.current;
    const { endLength } = measureCommonEnds(plainText, text);
    // Some phones report the text before the cursor, so the cursor is assumed to be after the change.
    change(generateValueFromPartsAndChangedText(parts, plainText, text), text.length - endLength);
  }

  function pick({ type, item }: Suggestion): void {
    const { parts, plainText } = latest.current;
    const richText = generateValueWithAddedSuggestion(parts, plainText, selection.current, type, item);
    if (richText === undefined) return;
    blockDoubleTap();
    const end = plainText.lastIndexOf('@', selection.current.end - 1) + mentionTextOf(item).length;
    // Places the cursor after the space that follows the mention.
    const cursor = parseValue(richText).plainText.charAt(end) === ' ' ? end + 1 : end;
    change(richText, cursor);
    cursorToPlace.current = cursor;
    setKeyword(undefined);
    // In browsers, the suggestion has the focus if it was chosen with the keyboard.
    input.current?.focus();
  }

  useImperativeHandle(ref, () => ({
    atPress() {
      const { plainText } = latest.current;
      const { start, end } = selection.current;
      changeText(`${plainText.slice(0, start)}@${plainText.slice(end)}`);
      cursorToPlace.current = start + 1;
      input.current?.focus();
    },
  }));

  const applyNewValue = useEffectEvent(() => {
    if (latest.current.value === value) return;
    const end = parsed.plainText.length;
    latest.current = { value, ...parsed };
    selection.current = { start: end, end };
    if (end) cursorToPlace.current = end;
    // The new text may end with a mention, but nobody is typing one.
    setKeyword(undefined);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the caller sets another text
  useLayoutEffect(() => applyNewValue(), [value]);

  useLayoutEffect(() => {
    if (cursorToPlace.current !== undefined) placeCursor(input.current, cursorToPlace.current);
    cursorToPlace.current = undefined;
  });

  const focusOnMount = useEffectEvent(() => {
    if (autofocus) focusSoon();
  });
  useEffect(() => focusOnMount(), []);

  const notifySearching = useEffectEvent((isOn: boolean) => onModifyingSearch?.(isOn));
  useEffect(() => notifySearching(isSearching), [isSearching]);

  const colorOf = {
    [EntityType.HASHTAG]: theme.textButtonPrimary,
    [EntityType.MENTION]: theme.hashtagText,
  } as Partial<Record<EntityType, string>>;

  return (
    <View ref={box} style={styles.box} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <ColoredTextInput
        ref={input}
        runs={parsed.parts.map(({ type, plainText }) => ({ text: plainText, color: colorOf[type] }))}
        placeholder={placeholder}
        placeholderTextColor={theme.textLowContrast}
        accessibilityLabel={accessibilityLabel}
        autoFocus={autofocus}
        maxLength={textLimits.text}
        onChangeText={changeText}
        onSelectionChange={({ nativeEvent }) => {
          selection.current = nativeEvent.selection;
        }}
        style={styles.input}
        textStyle={getGrowingTextInputStyles(theme)}
      />
      <SubInput errorMessage={maxLengthMessage(parsed.plainText, textLimits.text)} />
      <MentionSuggestions
        keyword={keyword}
        box={box}
        boxHeight={height}
        position={searchBoxPosition}
        onSelect={pick}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    flexShrink: 1,
    marginHorizontal: spacing(1),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.gray,
  },
  input: { maxHeight: 150 },
});
