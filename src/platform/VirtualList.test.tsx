import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { VirtualList } from './VirtualList';

test('a list can be scrolled whose position an animation follows without JavaScript', () => {
  const y = new Animated.Value(0);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y } } }], { useNativeDriver: true });
  const renderItem = () => <Text>Fog</Text>;
  render(<VirtualList data={['row']} keyExtractor={String} renderItem={renderItem} onScroll={onScroll} />);
  const size = { width: 400, height: 800 };
  const nativeEvent = { contentOffset: { x: 0, y: 9 }, layoutMeasurement: size, contentSize: size };
  expect(() => fireEvent.scroll(screen.getByText('Fog'), { nativeEvent })).not.toThrow();
});
