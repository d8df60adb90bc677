import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, ScrollView, Text } from 'react-native';
import { Pager } from './Pager.ios';

const WIDTH = 400;
const at = (position: number) => ({ nativeEvent: { contentOffset: { x: position * WIDTH, y: 0 } } });

test('a swipe reports its page once, when the finger has lifted; a chosen page is scrolled to and not reported', () => {
  const onIndexChange = jest.fn();
  const pager = (index: number) => (
    <Pager
      index={index}
      onIndexChange={onIndexChange}
      position={new Animated.Value(0)}
      onScroll={() => {}}
      isSwipeable
    >
      {['My Clubs', 'Search', 'Invited'].map((title) => (
        <Text key={title}>{title}</Text>
      ))}
    </Pager>
  );
  const { rerender } = render(pager(0));
  const pages = screen.UNSAFE_getByType(ScrollView);
  fireEvent(pages, 'layout', { nativeEvent: { layout: { width: WIDTH } } });

  fireEvent(pages, 'scrollBeginDrag', at(0));
  fireEvent(pages, 'scroll', at(0.7));
  expect(onIndexChange).not.toHaveBeenCalled();
  fireEvent(pages, 'scrollEndDrag', at(0.7));
  fireEvent(pages, 'scroll', at(0.9));
  fireEvent(pages, 'momentumScrollEnd', at(1));
  expect(onIndexChange.mock.calls).toEqual([[1]]);

  rerender(pager(1));
  rerender(pager(2));
  fireEvent(pages, 'scroll', at(1.2));
  fireEvent(pages, 'momentumScrollEnd', at(2));
  expect(onIndexChange).toHaveBeenCalledTimes(1);
});
