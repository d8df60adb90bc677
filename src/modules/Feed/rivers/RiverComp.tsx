/*
 * Lays out what rivers have in common: a band with an icon, a title and an optional link, above a
 * horizontal list or its placeholders. It keeps no state. The caller supplies the items, their
 * keys and the function that draws one of them, and decides through the props which parts appear.
 */
import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';
import { I18n } from '@/localization';
import type { IconNames } from '@/model/drawings';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { TouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Label, Title5 } from '@/shared/typography';

/**
 * The two properties taken from FlatList are handed on to the list unchanged through the rest
 * object. A further list property has to be added to this Pick before a caller can set it.
 */
interface RiverCompProps<Item> extends Pick<FlatListProps<Item>, 'keyExtractor' | 'onScrollBeginDrag'> {
  /**
   * While this is false nothing is drawn, not even the heading.
   */
  ready: boolean;
  icon: IconNames;
  title: string;
  subTitle?: string;
  /**
   * Not drawn while `placeholder` has a value, even if there are items already.
   */
  data: readonly Item[];
  /**
   * Receives the item alone, without the index and separators that FlatList passes to its own
   * callback.
   */
  renderItem: (item: Item) => ReactElement;
  /** Shown in place of the items while they load. */
  placeholder?: ReactElement | false;
  /**
   * The link exists only if this is given.
   */
  onSeeWholeList?: () => void;
}

/** The frame of a river: a heading above a row of cards, between the posts. */
export function RiverComp<Item>({
  ready,
  icon,
  title,
  subTitle,
  data,
  renderItem,
  placeholder,
  onSeeWholeList,
  ...list
}: RiverCompProps<Item>) {
  if (!ready) return null;
  return (
    <Band accessibilityLabel={title}>
      <Header>
        <Icon name={icon} size={60} color={colors.gray} />
        <Titles>
          <Label accessibilityRole="header" textTransform="uppercase" mb={0}>
            {title}
          </Label>
          {subTitle && (
            <BodySmall textTransform="uppercase" mb={0}>
              {subTitle}
            </BodySmall>
          )}
        </Titles>
        {onSeeWholeList && (
          <TouchArea accessibilityRole="link" onPress={onSeeWholeList}>
            <Link>{I18n.t('client.newsFeedTab.rivers.seeAllButton')}</Link>
          </TouchArea>
        )}
      </Header>
      {placeholder ? (
        <Placeholders aria-busy>
          {placeholder}
          {placeholder}
        </Placeholders>
      ) : (
        <FlatList
          {...list}
          {...horizontalScroll}
          data={data}
          renderItem={({ item }) => renderItem(item)}
          contentContainerStyle={{ gap: spacing(1), paddingHorizontal: spacing(1) }}
        />
      )}
    </Band>
  );
}

const Band = styled(View)((theme) => ({
  marginTop: spacing(2),
  paddingBottom: spacing(2),
  borderTopWidth: theme.borderWidth,
  borderBottomWidth: theme.borderWidth,
  borderColor: theme.deepBackground,
  backgroundColor: theme.textFaint,
}));
const Header = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  paddingLeft: spacing(1),
  paddingRight: spacing(2),
});
/**
 * Takes the width that the icon and the link leave over, which pushes the link to the right edge.
 */
const Titles = styled(View)({ flex: 1, paddingVertical: spacing(1), marginRight: spacing(1) });
const Link = styled(Title5)((theme) => ({ textTransform: 'uppercase', color: theme.textButtonPrimary }));
/**
 * Has the same gap and side padding as the list's content, so the first card appears where the
 * first placeholder was.
 */
const Placeholders = styled(View)({ flexDirection: 'row', gap: spacing(1), paddingHorizontal: spacing(1) });
