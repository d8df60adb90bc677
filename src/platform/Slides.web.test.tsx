import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Slides } from './Slides.web';

test.each([
  ['as wide as their frame', undefined, 300],
  ['narrower', 100, 100],
])('slides %s: those that an animation passes are not reported', (_, slideWidth, width) => {
  const list = { clientWidth: 300, scrollLeft: 0, scrollTo: jest.fn() };
  const onIndexChange = jest.fn();
  const slides = (index: number) => (
    <Slides index={index} slideWidth={slideWidth} onIndexChange={onIndexChange}>
      {['a', 'b', 'c', 'd', 'e'].map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </Slides>
  );
  const { rerender } = render(slides(0), { createNodeMock: () => list });
  const scrollTo = (slide: number) => {
    list.scrollLeft = slide * width;
    fireEvent(screen.getByText('a'), 'scroll');
  };
  scrollTo(0.45);
  scrollTo(2.95);
  expect(onIndexChange.mock.calls).toEqual([[3]]);

  rerender(slides(3));
  expect(list.scrollTo).not.toHaveBeenCalled();
  rerender(slides(1));
  expect(list.scrollTo).toHaveBeenCalledWith(expect.objectContaining({ left: width }));
  scrollTo(2);
  scrollTo(1);
  expect(onIndexChange).toHaveBeenCalledTimes(1);
  scrollTo(0);
  expect(onIndexChange).toHaveBeenLastCalledWith(0);
});

test('the slide with the keyboard’s focus comes to the front', () => {
  const onIndexChange = jest.fn();
  render(
    <Slides index={0} slideWidth={100} onIndexChange={onIndexChange}>
      <Text>a</Text>
      <Text>b</Text>
    </Slides>,
  );
  const focus = (isByKeyboard: boolean) =>
    fireEvent(screen.getByText('b'), 'focus', { target: { matches: () => isByKeyboard } });
  focus(false);
  expect(onIndexChange).not.toHaveBeenCalled();
  focus(true);
  expect(onIndexChange).toHaveBeenCalledWith(1);
});
