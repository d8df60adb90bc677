import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Title4 } from '@/shared/typography';

interface Removable<Item> {
  readonly removable?: boolean;
  readonly onRemove?: (item: Item) => void;
}

interface BrickSelectorProps<Item, Active> {
  /** What there is to choose from. */
  superSet?: readonly (Item & Removable<Item>)[];
  /** What is chosen. */
  activeSet?: readonly Active[];
  keyAdaptor: (item: Item) => string;
  /** For chosen things that are of another kind than those offered. */
  activeKeyAdaptor?: (active: Active) => string;
  labelExtractor: (item: Item) => string;
  /** Is asked to choose the item, or to let it go. */
  onSelect: (item: Item) => void;
  /** Lets removable bricks show how they open. */
  preview?: boolean;
}

/** Chips to choose from. */
export function BrickSelector<Item, Active = Item>({
  superSet = [],
  activeSet = [],
  keyAdaptor,
  activeKeyAdaptor = keyAdaptor as unknown as (active: Active) => string,
  labelExtractor,
  onSelect,
}: BrickSelectorProps<Item, Active>) {
  const theme = useTheme();
  const chosen = new Set(activeSet.map(activeKeyAdaptor));
  return (
    <View style={styles.set}>
      {superSet.map((item) => {
        const key = keyAdaptor(item);
        const isChosen = chosen.has(key);
        return (
          <Pressable
            key={key}
            role="checkbox"
            aria-checked={isChosen}
            aria-label={labelExtractor(item)}
            onPress={() => onSelect(item)}
            style={styles.brick}
          >
            <View style={[styles.face, { backgroundColor: isChosen ? colors.blue2 : theme.background }]}>
              <Title4 textTransform="uppercase" color={isChosen ? 'nearWhite' : 'gray'}>
                {labelExtractor(item)}
              </Title4>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  set: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: spacing(2) },
  brick: { padding: spacing(0.5) },
  face: { paddingHorizontal: spacing(1.25), paddingVertical: spacing(0.5) },
});
