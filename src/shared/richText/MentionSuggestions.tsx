/*
 * Shows a floating list of suggestions next to an input while a mention is being typed. The first
 * keyword mounts the search, which then stays mounted. Inside it, one child without any output
 * passes the keyword on to the search context, and another, present only while there is a keyword,
 * reads the results from the same context. That second child measures the input on the screen and
 * places the list above or below it.
 */
import { type RefObject, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ClubSummary, ProfileSummary } from '@/model/records';
import { keepFocus } from '@/platform/keepFocus';
import { useKeyboardHeight } from '@/platform/keyboardHeight';
import { useIsModalOpen } from '@/platform/modals/ModalStage';
import { hasTopLayer, TopLayer } from '@/platform/TopLayer';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { useIsScreenFocused } from '@/shared/navigation/useIsScreenFocused';
import { BlackPortal } from '@/shared/portals/BlackPortal';
import { FilterBlockedProfiles } from '@/shared/profile/blocked/FilterBlockedProfiles';
import { MultiIndexSearch, searchResultsContext } from '@/shared/search/MultiIndexSearch';
import { useFilterableInteracted } from '@/shared/search/mostInteracted';
import { ResultsList, type Suggestion } from '@/shared/search/ResultsList';
import { spacing } from '@/shared/theme/sizes';

interface MentionSuggestionsProps {
  /** The text after the "@"; undefined while no mention is being typed. */
  keyword: string | undefined;
  /** The element above or below which the list is shown. */
  box: RefObject<View | null>;
  /**
   * Added to the measured top to find where a list below the box starts. A change of it also
   * triggers a new measurement.
   */
  boxHeight: number;
  position: 'top' | 'bottom';
  onSelect: (suggestion: Suggestion) => void;
}

/** The riders and clubs that match a mention while it is being typed, on top of everything else on the screen. */
export function MentionSuggestions({ keyword, ...list }: MentionSuggestionsProps) {
  // Stays mounted after the first mention, to keep its results.
  const [isNeeded, setNeeded] = useState(false);
  // Setting state while rendering makes React render this component again before its children.
  // Without the check of `isNeeded`, that would loop.
  if (keyword !== undefined && !isNeeded) setNeeded(true);
  return (
    isNeeded && (
      <MultiIndexSearch indexes={indexes} hitsLimit={5}>
        <Search keyword={keyword ?? ''} />
        {keyword !== undefined && <FloatingList keyword={keyword} {...list} />}
      </MultiIndexSearch>
    )
  );
}

/**
 * The keys must match the fields that FloatingList reads from the results, `user` and `club`.
 */
const indexes = [
  { name: 'profile', key: 'user', renderIndexChildren: () => <FilterBlockedProfiles /> },
  { name: 'club', key: 'club' },
];

const PAUSE_MS = 150;

/** Searches for the first letter immediately, and debounces the following ones. */
function Search({ keyword }: { keyword: string }) {
  const { searchString, search } = useContext(searchResultsContext);
  // An empty search string in the context means that nothing has been searched for yet, which
  // gives a delay of 0. Otherwise a new keyword waits 150 ms, and the cleanup cancels the timer of
  // the previous one, so fast typing sends only the last keyword.
  const isFirst = searchString === '';
  useEffect(() => {
    const timer = setTimeout(() => search?.(keyword), isFirst ? 0 : PAUSE_MS);
    return () => clearTimeout(timer);
  }, [search, keyword, isFirst]);
  return null;
}

type FloatingListProps = MentionSuggestionsProps & { keyword: string };

function FloatingList({ keyword, box, boxHeight, position, onSelect }: FloatingListProps) {
  const { results, failures } = useContext(searchResultsContext);
  const affinities = useFilterableInteracted(keyword);
  const isFocused = useIsScreenFocused();
  const isModalOpen = useIsModalOpen();
  const insets = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const { height: windowHeight } = useWindowDimensions();
  // Undefined until the box has been measured. Nothing is rendered before that, so the list
  // doesn't flash up in a wrong place.
  const [top, setTop] = useState<number>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may move the input
  useLayoutEffect(
    () => box.current?.measureInWindow((_x, y) => setTop(y)),
    [box, boxHeight, keyboardHeight, windowHeight],
  );

  // The list is drawn on top of the screen, so it has to be hidden explicitly when the screen
  // loses focus or a modal opens. This return must stay below the hooks, which React needs in the
  // same order in every render.
  if (top === undefined || !isFocused || isModalOpen) return null;
  const headerEnd = insets.top + NAVIGATION_HEADER_HEIGHT;
  // Above the box, the area reaches from the header to just over the box, and the list is aligned
  // to its lower end. If the header ends at 100, the box starts at 600 and the gap is 8, the
  // height is 492. Below the box, the area ends above the keyboard or the bottom inset, whichever
  // is larger.
  const listArea =
    position === 'top'
      ? { top: headerEnd, height: top - headerEnd - GAP, justifyContent: 'flex-end' as const }
      : { top: top + boxHeight + GAP, bottom: Math.max(keyboardHeight, insets.bottom) + GAP };
  const list = (
    <TopLayer
      {...keepFocus}
      pointerEvents="box-none"
      style={{ position: 'absolute', left: 0, right: 0, zIndex: 101, ...listArea }}
    >
      <ResultsList
        affinities={affinities}
        results={results as { user?: readonly ProfileSummary[]; club?: readonly ClubSummary[] }}
        failures={Object.values(failures).filter((failure) => failure !== undefined)}
        onPress={onSelect}
      />
    </TopLayer>
  );
  // Without a top layer, the list appears only where a WhitePortal with this same name is mounted.
  return hasTopLayer ? list : <BlackPortal name="mentions-results">{list}</BlackPortal>;
}

const GAP = spacing(1);
