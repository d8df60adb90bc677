import { memo, type ReactElement, useLayoutEffect, useRef } from 'react';
import type { VirtualListProps } from './VirtualList';

interface ListRowProps<Item> {
  /** The key of the item. */
  name: string;
  item: Item;
  index: number;
  renderItem: VirtualListProps<Item>['renderItem'];
  /** Reports changes of the row's size. */
  observer: ResizeObserver;
}

/** A row of the browsers' list. It renders again only when one of its props changes. */
export const ListRow = memo(function ListRow({
  name,
  item,
  index,
  renderItem,
  observer,
}: ListRowProps<unknown>) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { current } = element;
    if (!current) return;
    observer.observe(current);
    return () => observer.unobserve(current);
  }, [observer]);
  return (
    <div ref={element} data-row={name} style={rowStyle}>
      {renderItem({ item, index })}
    </div>
  );
}) as <Item>(row: ListRowProps<Item>) => ReactElement;

const rowStyle = {
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  // Lets the browser lay out each row by itself.
  contain: 'layout',
} as const;
