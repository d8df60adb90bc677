import { type Ref, type RefObject, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { keepFocus } from '@/platform/keepFocus';
import { Input } from '@/shared/forms/Input';
import { useSearch } from '@/shared/search/useSearch';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';

interface Props {
  ref?: Ref<TextInput>;
  /** The field that comes after this one. */
  next: RefObject<TextInput | null>;
  label: string;
  placeholder: string;
  value: string;
  /** Where suggestions come from. */
  indexName: string;
  filters?: string;
  onChangeText: (text: string) => void;
  /** Gets the name that the rider took from the suggestions. */
  onSelect: (name: string) => void;
}

const HIT_HEIGHT = 44;
const MAX_HITS = 6;

/** A text field that has to be filled in, with suggestions above it while the rider types. */
export function Typeahead({ next, indexName, filters, onChangeText, onSelect, ...input }: Props) {
  const [showHits, setShowHits] = useState(false);
  const field = useRef<View>(null);
  const { top } = useSafeAreaInsets();
  const [room, setRoom] = useState(MAX_HITS * HIT_HEIGHT);

  function changeText(text: string) {
    onChangeText(text);
    setShowHits(text !== '');
    // The keyboard has moved the field by now.
    field.current?.measureInWindow((_x, y) => setRoom(y - top - spacing(1)));
  }

  return (
    <View ref={field}>
      <Input
        {...input}
        validator="required"
        autoCorrect={false}
        autoComplete="off"
        onChangeText={changeText}
        onBlur={() => setShowHits(false)}
        submitBehavior="submit"
        enterKeyHint="next"
        onSubmitEditing={() => next.current?.focus()}
      />
      {showHits && (
        <Panel {...keepFocus} style={{ maxHeight: Math.max(room, 2 * HIT_HEIGHT) }}>
          <Hits
            query={input.value}
            indexName={indexName}
            filters={filters}
            onPress={(name) => {
              setShowHits(false);
              if (!name) return;
              onSelect(name);
              next.current?.focus();
            }}
          />
        </Panel>
      )}
    </View>
  );
}

interface HitsProps {
  query: string;
  indexName: string;
  filters?: string;
  /** Without a name when the rider only puts the panel away. */
  onPress: (name?: string) => void;
}

function Hits({ query, indexName, filters, onPress }: HitsProps) {
  const { loading, results } = useSearch<{ readonly name?: string }>({
    query,
    index: indexName,
    searchParams: { hitsPerPage: MAX_HITS, filters },
    debounceTime: 300,
  });
  const [hasSearched, setHasSearched] = useState(false);
  if (loading && !hasSearched) setHasSearched(true);

  if (results.length === 0) {
    return hasSearched && !loading ? (
      <Hit text={I18n.t('client.emptyStates.loggedInUser.noSearchResults')} onPress={() => onPress()} />
    ) : null;
  }
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.hits}>
      {results.map(({ objectID, name }) =>
        name ? <Hit key={objectID} text={name} onPress={() => onPress(name)} /> : null,
      )}
    </ScrollView>
  );
}

const Hit = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HitRow role="button" onPress={onPress}>
    <HitText numberOfLines={1}>{text}</HitText>
  </HitRow>
);

const Panel = styled(View)((theme) => ({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: '100%',
  marginBottom: spacing(1),
  zIndex: 1,
  overflow: 'hidden',
  borderRadius: spacing(1),
  backgroundColor: theme.flatInput,
  boxShadow: [{ offsetX: 0, offsetY: -2, blurRadius: 12, color: withAlpha(colors.black, 50) }],
}));

const HitRow = styled(Pressable)({
  minHeight: HIT_HEIGHT,
  justifyContent: 'center',
  paddingHorizontal: spacing(2),
});

const HitText = styled(Body)({ fontSize: 16, lineHeight: 20, marginBottom: 0 });

const styles = StyleSheet.create({ hits: { flexGrow: 1 } });
