/*
 * Shows one pill for each riding style in two rows that scroll sideways together, with a pill for
 * "all" at the start. The selection belongs to the parent: a press computes the next list of ids
 * and hands it to `onChange`, and the pills change when the new list comes back as a prop. The
 * facet decides the order of the pills and which styles get one.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import type { RidingStyle } from '@/model/records';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { Pill } from '@/shared/components/Pill';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useTranslatedRidingStyle } from '@/shared/profile/useTranslatedRidingStyle';
import type { useIndexFacet } from '@/shared/search/useIndexFacet';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** Scrolls back only when the closing animation of the panel is over. */
const SCROLL_BACK_MS = 1_000;

interface RidingStylesRefinementProps {
  availableRidingStyles?: readonly RidingStyle[];
  /** How many riders have chosen each of them. */
  facet: ReturnType<typeof useIndexFacet>;
  selectedRidingStyles: readonly string[];
  isVisible: boolean;
  onChange: (selected: readonly string[]) => void;
}

/** The riding styles as filters, the most common ones first. */
export function RidingStylesRefinement({
  availableRidingStyles = [],
  facet: { loading, facetValues },
  selectedRidingStyles: selected,
  isVisible,
  onChange,
}: RidingStylesRefinementProps) {
  const translate = useTranslatedRidingStyle();
  const scrollView = useRef<ScrollView>(null);

  // The delay is null while the panel is visible and becomes 1000 ms when it is hidden, so the
  // next opening starts at the first pill.
  useTimeout(
    () => scrollView.current?.scrollTo({ x: 0, animated: false }),
    isVisible ? null : SCROLL_BACK_MS,
  );

  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (availableRidingStyles.length === 0) return null;

  // The order of `facetValues` is kept. A facet value without a known style yields `[]` and
  // disappears, and a style that the facet does not list gets no pill, even if it is selected.
  const styles =
    loading || facetValues.length === 0
      ? availableRidingStyles.filter(({ _id }) => _id)
      : facetValues.flatMap(({ value }) => availableRidingStyles.find(({ _id }) => _id === value) ?? []);
  // A new id goes to the end, which keeps the order of choice: with `[a, b]`, pressing c gives
  // `[a, b, c]`, and then pressing a gives `[b, c]`.
  const toggle = (id: string) =>
    onChange(selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id]);

  // Styles alternate between the rows: indexes 0, 2, 4 go to the upper one, after the "all" pill,
  // and 1, 3, 5 to the lower one. The most common styles thus stay at the left in both.
  const rows: [ReactNode[], ReactNode[]] = [[], []];
  styles.forEach((style, index) => {
    const { _id, style: title } = translate(style);
    rows[index % 2 === 0 ? 0 : 1].push(
      <Choice key={_id} title={title} active={selected.includes(_id)} onPress={() => toggle(_id)} />,
    );
  });
  return (
    <ScrollView
      ref={scrollView}
      {...horizontalScroll}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingHorizontal: spacing(1.5), opacity: loading ? 0.05 : 1 }}
    >
      <View>
        <Row>
          <Choice
            title={I18n.t('client.discoverTab.ridingStylesRefinement.allPill')}
            active={selected.length === 0}
            onPress={() => onChange([])}
          />
          {rows[0]}
        </Row>
        <Row>{rows[1]}</Row>
      </View>
    </ScrollView>
  );
}

const Choice = (pill: { title: string; active: boolean; onPress: () => void }) => (
  <Space>
    <Pill size="sm" {...pill} />
  </Space>
);

const Row = styled(View)({ flexDirection: 'row' });
const Space = styled(View)({ marginHorizontal: spacing(0.5) });
