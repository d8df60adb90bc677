import { type Ref, type RefObject, useRef, useState } from 'react';
import { ScrollView, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { clamp } from '@/platform/clamp';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { keepFocus } from '@/platform/keepFocus';
import { TouchArea } from '@/shared/components/touchAreas';
import { Input } from '@/shared/forms/Input';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { useSearch } from '@/shared/search/useSearch';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';

interface Props {
  ref?: Ref<TextInput>;
  /** The field that comes after this one. */
  next: RefObject<TextInput | null>;
  label: string;
  placeholder: string;
  value: string;
  /** The search index for the suggestions. */
  indexName: string;
  filters?: string;
  onChangeText: (text: string) => void;
  /** Called with the suggestion that the rider has chosen. */
  onSelect: (name: string) => void;
}

const MAX_HITS = 6;
/** One suggestion. */
const MIN_HEIGHT = 44;
const MAX_HEIGHT = 288;
/** The space between the suggestions and the field's label. */
const GAP = 9;

/** A required text field, with suggestions above it while the rider types. */
export function Typeahead({ next, indexName, filters, onChangeText, onSelect, ...input }: Props) {
  const [showHits, setShowHits] = useState(false);
  const field = useRef<View>(null);
  const { top } = useSafeAreaInsets();
  const [maxHeight, setMaxHeight] = useState(MAX_HEIGHT);

  function changeText(text: string) {
    onChangeText(text);
    setShowHits(text !== '');
    // Measured now because the keyboard has moved the field.
    field.current?.measureInWindow((_x, y) =>
      setMaxHeight(clamp(y - GAP - top - NAVIGATION_HEADER_HEIGHT, MIN_HEIGHT, MAX_HEIGHT)),
    );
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
        <Hits
          query={input.value}
          indexName={indexName}
          filters={filters}
          maxHeight={maxHeight}
          onPress={(name) => {
            blockDoubleTap();
            setShowHits(false);
            if (name) onSelect(name);
          }}
        />
      )}
    </View>
  );
}

interface HitsProps {
  query: string;
  indexName: string;
  filters?: string;
  /** The space between the header and the field. */
  maxHeight: number;
  /** Called without a name when the rider only closes the panel. */
  onPress: (name?: string) => void;
}

function Hits({ query, indexName, filters, maxHeight, onPress }: HitsProps) {
  const { loading, results, hasFailed } = useSearch<{ readonly name?: string }>({
    query,
    index: indexName,
    searchParams: { hitsPerPage: MAX_HITS, filters },
    debounceTime: 300,
  });
  const [hasSearched, setHasSearched] = useState(false);
  if (loading && !hasSearched) setHasSearched(true);

  const isNothingFound = results.length === 0 && hasSearched && !loading && !hasFailed;
  if (results.length === 0 && !isNothingFound) return null;
  return (
    <Panel {...keepFocus} style={{ maxHeight }}>
      {/* Without `nestedScrollEnabled`, Android gives every swipe to the form around the panel. */}
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled">
        {isNothingFound && (
          <Hit text={I18n.t('client.emptyStates.loggedInUser.noSearchResults')} onPress={() => onPress()} />
        )}
        {results.map(({ objectID, name }) =>
          name ? <Hit key={objectID} text={name} onPress={() => onPress(name)} /> : null,
        )}
      </ScrollView>
    </Panel>
  );
}

const Hit = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HitRow accessibilityRole="button" onPress={onPress}>
    <HitText numberOfLines={1}>{text}</HitText>
  </HitRow>
);

/** Directly above the label, over the fields before this one. */
const Panel = styled(View)((theme) => ({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: '100%',
  marginBottom: GAP,
  zIndex: 1,
  overflow: 'hidden',
  borderTopLeftRadius: 10,
  borderTopRightRadius: 10,
  backgroundColor: theme.flatInput,
}));

const HitRow = styled(TouchArea)({ paddingHorizontal: spacing(1.5) });
const HitText = styled(Body)({ fontSize: 16, lineHeight: 20, marginBottom: 0 });
