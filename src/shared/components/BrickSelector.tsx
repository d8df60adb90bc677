import { Pressable, StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { pressedBySpace } from '@/platform/spaceKey';
import { XIcon } from '@/shared/icons/fixedIcons';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Title4 } from '@/shared/typography';
import { SwipeRow } from './SwipeRow';
import { Option, UnderRow } from './swipeRowParts';

interface Removable<Item> {
  readonly removable?: boolean;
  readonly onRemove?: (item: Item) => void;
}

interface BrickSelectorProps<Item, Active> {
  /** The items to choose from. */
  superSet?: readonly (Item & Removable<Item>)[];
  /** The chosen items. */
  activeSet?: readonly Active[];
  keyAdaptor: (item: Item) => string;
  /** Returns the key of a chosen item when its type differs from that of the offered ones. */
  activeKeyAdaptor?: (active: Active) => string;
  labelExtractor: (item: Item) => string;
  /** Called to select the item, or to deselect it. */
  onSelect: (item: Item) => void;
  /** Briefly opens removable bricks, to show that they can be swiped. */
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
  preview,
}: BrickSelectorProps<Item, Active>) {
  const selected = new Set(activeSet.map(activeKeyAdaptor));
  return (
    <View style={styles.container}>
      {superSet.map((item) => {
        const key = keyAdaptor(item);
        return (
          <Brick
            key={key}
            label={labelExtractor(item)}
            isSelected={selected.has(key)}
            onPress={() => onSelect(item)}
            onRemove={item.removable ? () => item.onRemove?.(item) : undefined}
            preview={preview}
          />
        );
      })}
    </View>
  );
}

interface BrickProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  /** Without it the brick can't be swiped. */
  onRemove?: () => void;
  preview?: boolean;
}

function Brick({ label, isSelected, onPress, onRemove, preview }: BrickProps) {
  const { background } = useTheme();
  const button = (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={label}
      onPress={onPress}
      {...pressedBySpace(onPress)}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: isSelected ? colors.blue2 : background, opacity: pressed ? 0.7 : 1 },
      ]}
    >
      <Title4 textTransform="uppercase" color={isSelected ? 'nearWhite' : 'gray'}>
        {label}
      </Title4>
    </Pressable>
  );
  if (!onRemove) return <View style={styles.brick}>{button}</View>;

  const remove = (
    <UnderRow>
      <Option
        label={`${I18n.t('client.commentsScreen.deleteConfirmation.delete')}: ${label}`}
        background={colors.red2}
        width={REMOVE_WIDTH}
        onPress={onRemove}
      >
        <XIcon />
      </Option>
    </UnderRow>
  );
  return (
    <SwipeRow
      actions={remove}
      width={REMOVE_WIDTH}
      preview={preview}
      style={[styles.brick, styles.removable]}
      openStyle={styles.open}
    >
      {button}
    </SwipeRow>
  );
}

const REMOVE_WIDTH = 36;

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: spacing(2) },
  // Long labels wrap.
  brick: { flexShrink: 1, margin: spacing(0.5) },
  // An open brick lies over the one before it. Its label would be cut off otherwise.
  removable: { overflow: 'visible' },
  // As wide as the closed one, or the bricks after it would move.
  open: { borderLeftWidth: 1, borderLeftColor: colors.red2, marginRight: -1 },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing(1.25) },
});
