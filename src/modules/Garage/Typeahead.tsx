import { type Ref, type RefObject, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { keepFocus } from '@/platform/keepFocus';
import { Touchable } from '@/shared/components/Touchable';
import { Input } from '@/shared/forms/Input';
import { Icon } from '@/shared/icons/Icon';
import { useSearch } from '@/shared/search/useSearch';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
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
const GAP = spacing(1);

/** A text field that has to be filled in, with suggestions above it while the rider types. */
export function Typeahead({ next, indexName, filters, onChangeText, onSelect, ...input }: Props) {
  const [showHits, setShowHits] = useState(false);
  const field = useRef<View>(null);
  const { top } = useSafeAreaInsets();
  const [place, setPlace] = useState({ room: 0, fieldHeight: 0 });

  function changeText(text: string) {
    onChangeText(text);
    setShowHits(text !== '');
    // The keyboard has moved the field by now.
    field.current?.measureInWindow((_x, y, _width, height) =>
      setPlace({ room: y - top, fieldHeight: height }),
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
          place={place}
          onPress={(name) => {
            blockDoubleTap();
            setShowHits(false);
            if (!name) return;
            onSelect(name);
            next.current?.focus();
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
  /** How much there is above the field, and how high it is with its label and its message. */
  place: { readonly room: number; readonly fieldHeight: number };
  /** Without a name when the rider only puts the panel away. */
  onPress: (name?: string) => void;
}

function Hits({ query, indexName, filters, place, onPress }: HitsProps) {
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
    <Panel {...keepFocus} style={{ height: panelHeight(results.length, place) }}>
      {/* The form around it scrolls too. Android would leave every swipe to that. */}
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" contentContainerStyle={styles.hits}>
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

/**
 * The panel covers whole fields, as high as this one. Below the label of another field a suggestion would look like that
 * field's value.
 */
function panelHeight(hits: number, { room, fieldHeight }: HitsProps['place']): number | undefined {
  if (fieldHeight === 0) return undefined;
  // Where it's a little too low for the last hit, that is scrolled to.
  const wanted = Math.floor((hits * HIT_HEIGHT + GAP) / fieldHeight + 0.4);
  const possible = Math.floor(room / fieldHeight);
  // A little more, or the first letter of a label would look out at the round corner.
  return Math.max(1, Math.min(wanted, possible)) * fieldHeight - GAP + spacing(0.5);
}

function Hit({ text, onPress }: { text: string; onPress: () => void }) {
  const { textButtonSecondary } = useTheme();
  return (
    <HitRow accessibilityRole="button" onPress={onPress}>
      <Icon name={IconNames.Search} size={24} color={textButtonSecondary} />
      <HitText numberOfLines={1}>{text}</HitText>
    </HitRow>
  );
}

const Panel = styled(View)((theme) => ({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: '100%',
  marginBottom: GAP,
  zIndex: 1,
  overflow: 'hidden',
  borderRadius: spacing(1),
  backgroundColor: theme.flatInput,
  boxShadow: [{ offsetX: 0, offsetY: -2, blurRadius: 12, color: withAlpha(colors.black, 50) }],
}));

const HitRow = styled(Touchable)({
  minHeight: HIT_HEIGHT,
  flexGrow: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  paddingHorizontal: spacing(1.5),
});

const HitText = styled(Body)({ flexShrink: 1, fontSize: 16, lineHeight: 20, marginBottom: 0 });

const styles = StyleSheet.create({ hits: { flexGrow: 1 } });
