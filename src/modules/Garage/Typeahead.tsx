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
  /** The search index for the suggestions. */
  indexName: string;
  filters?: string;
  onChangeText: (text: string) => void;
  /** Called with the suggestion that the rider has chosen. */
  onSelect: (name: string) => void;
}

const HIT_HEIGHT = 44;
const MAX_HITS = 6;
const GAP = spacing(1);

/** A required text field, with suggestions above it while the rider types. */
export function Typeahead({ next, indexName, filters, onChangeText, onSelect, ...input }: Props) {
  const [showHits, setShowHits] = useState(false);
  const field = useRef<View>(null);
  const { top } = useSafeAreaInsets();
  const [dimensions, setDimensions] = useState({ spaceAbove: 0, fieldHeight: 0 });

  function changeText(text: string) {
    onChangeText(text);
    setShowHits(text !== '');
    // Measured now because the keyboard has moved the field.
    field.current?.measureInWindow((_x, y, _width, height) =>
      setDimensions({ spaceAbove: y - top, fieldHeight: height }),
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
          dimensions={dimensions}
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
  /** The space above the field, and the field's height with its label and message. */
  dimensions: { readonly spaceAbove: number; readonly fieldHeight: number };
  /** Called without a name when the rider only closes the panel. */
  onPress: (name?: string) => void;
}

function Hits({ query, indexName, filters, dimensions, onPress }: HitsProps) {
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
    <Panel {...keepFocus} style={{ height: getPanelHeight(results.length, dimensions) }}>
      {/* Without `nestedScrollEnabled`, Android gives every swipe to the form around the panel. */}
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
 * The panel's height is a multiple of a field's height, so that it covers other fields completely. Otherwise a
 * suggestion below a field's label would look like its value.
 */
function getPanelHeight(
  hits: number,
  { spaceAbove, fieldHeight }: HitsProps['dimensions'],
): number | undefined {
  if (fieldHeight === 0) return undefined;
  // The last suggestion may need scrolling when most of it fits.
  const neededFields = Math.floor((hits * HIT_HEIGHT + GAP) / fieldHeight + 0.4);
  const availableFields = Math.floor(spaceAbove / fieldHeight);
  // The extra space hides the first letter of a label behind the panel's round corner.
  return Math.max(1, Math.min(neededFields, availableFields)) * fieldHeight - GAP + spacing(0.5);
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
