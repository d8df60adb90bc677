import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Slides } from './Slides.web';

test('goes by the width of its own slides, and takes no notice of those on the way to the one that was asked for', () => {
  const list = { clientWidth: 300, scrollLeft: 0, scrollTo: jest.fn() };
  const onIndexChange = jest.fn();
  const slides = (index: number) => (
    <Slides index={index} onIndexChange={onIndexChange}>
      {['a', 'b', 'c', 'd', 'e'].map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </Slides>
  );
  const { rerender } = render(slides(0), { createNodeMock: () => list });
  const scrollTo = (left: number) => {
    list.scrollLeft = left;
    fireEvent(screen.getByText('a'), 'scroll');
  };
  scrollTo(140);
  scrollTo(890);
  expect(onIndexChange.mock.calls).toEqual([[3]]);

  rerender(slides(3));
  expect(list.scrollTo).not.toHaveBeenCalled();
  rerender(slides(1));
  expect(list.scrollTo).toHaveBeenCalledWith(expect.objectContaining({ left: 300 }));
  scrollTo(600);
  scrollTo(300);
  expect(onIndexChange).toHaveBeenCalledTimes(1);
  scrollTo(0);
  expect(onIndexChange).toHaveBeenLastCalledWith(0);
});
