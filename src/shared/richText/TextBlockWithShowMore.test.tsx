import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { ShowMoreText } from './ShowMoreText';
import { SourceContext } from './SourceContext';
import { TextBlockWithShowMore } from './TextBlockWithShowMore';

const LINE = 18 * Dimensions.get('window').fontScale;
const linesOf = (text: string) =>
  jest.spyOn(Text.prototype, 'measure').mockImplementation((tell) => {
    tell(0, 0, 300, text.split('\n').length * LINE, 0, 0);
  });
const limit = () => screen.UNSAFE_getAllByType(Text)[0]?.props.numberOfLines;

test('a long text can be opened and closed', () => {
  const seven = 'a\nb\nc\nd\ne\nf\ng';
  linesOf(seven);
  render(<TextBlockWithShowMore numberOfLines={6} text={seven} />);
  expect(limit()).toBe(6);
  fireEvent.press(screen.getByText('Read More'));
  expect(limit()).toBeUndefined();
  fireEvent.press(screen.getByText('Read Less'));
  expect(limit()).toBe(6);
  screen.getByText('Read More');

  linesOf('a');
  screen.rerender(<TextBlockWithShowMore numberOfLines={6} text="a" />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('of a text without an end only the beginning is laid out until it is opened', () => {
  linesOf('a');
  const endless = 'A'.repeat(10_000);
  render(<TextBlockWithShowMore numberOfLines={6} text={endless} />);
  screen.getByText('A'.repeat(3_000));
  fireEvent.press(screen.getByText('Read More'));
  screen.getByText(endless);
});

test('a text that was opened stays open when its post comes back', () => {
  linesOf('a\nb\nc');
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

test('the end of a preview opens it for good', () => {
  linesOf('a\nb\nc');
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
