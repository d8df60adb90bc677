import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, FlatList, Text } from 'react-native';
import { VirtualList } from '@/platform/VirtualList';
import { ShowMoreText } from './ShowMoreText';
import { SourceContext } from './SourceContext';
import { TextBlockWithShowMore } from './TextBlockWithShowMore';

const LINE = 18 * Dimensions.get('window').fontScale;
const mockLines = (text: string) =>
  jest.spyOn(Text.prototype, 'measure').mockImplementation((callback) => {
    callback(0, 0, 300, text.split('\n').length * LINE, 0, 0);
  });
const limit = () => screen.UNSAFE_getAllByType(Text)[0]?.props.numberOfLines;

test('a long text can be expanded and collapsed', () => {
  const seven = 'a\nb\nc\nd\ne\nf\ng';
  mockLines(seven);
  render(<TextBlockWithShowMore numberOfLines={6} text={seven} />);
  expect(limit()).toBe(6);
  fireEvent.press(screen.getByText('Read More'));
  expect(limit()).toBeUndefined();
  fireEvent.press(screen.getByText('Read Less'));
  expect(limit()).toBe(6);
  screen.getByText('Read More');

  mockLines('a');
  screen.rerender(<TextBlockWithShowMore numberOfLines={6} text="a" />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a long text that is closed at its end keeps the reader there', () => {
  jest.spyOn(Text.prototype, 'measure').mockImplementation(function (this: Text, callback) {
    callback(0, 0, 300, (this.props.numberOfLines ?? 80) * LINE, 0, -900);
  });
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockReturnValue();
  render(
    <VirtualList
      data={['text']}
      keyExtractor={(id) => id}
      renderItem={() => <TextBlockWithShowMore numberOfLines={6} text="Fog" />}
    />,
  );
  fireEvent.press(screen.getByText('Read More'));
  fireEvent.scroll(screen.getByText('Fog'), {
    nativeEvent: {
      contentOffset: { y: 5_000 },
      layoutMeasurement: { height: 800 },
      contentSize: { height: 9_000 },
    },
  });
  expect(scroll).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Read Less'));
  expect(scroll.mock.calls).toEqual([[{ offset: 5_000 - 74 * LINE, animated: false }]]);
});

test('only the beginning of an endless text is laid out until it is expanded', () => {
  mockLines('a');
  const endless = 'A'.repeat(10_000);
  render(<TextBlockWithShowMore numberOfLines={6} text={endless} />);
  screen.getByText('A'.repeat(3_000));
  fireEvent.press(screen.getByText('Read More'));
  screen.getByText(endless);
});

test('an expanded text stays expanded when its post is rendered again', () => {
  mockLines('a\nb\nc');
  const post = (
    <SourceContext value="post1">
      <TextBlockWithShowMore numberOfLines={2} text="a" />
    </SourceContext>
  );
  render(post);
  fireEvent.press(screen.getByText('Read More'));
  screen.unmount();
  render(post);
  expect(limit()).toBeUndefined();
  screen.getByText('Read Less');
});

test('pressing the end of a preview expands it permanently', () => {
  mockLines('a\nb\nc');
  render(
    <ShowMoreText>
      <Text>Three lines</Text>
    </ShowMoreText>,
  );
  expect(limit()).toBe(2);
  fireEvent.press(screen.getByText('... read more'));
  expect(limit()).toBeUndefined();
  expect(screen.queryByRole('button')).toBeNull();
});
