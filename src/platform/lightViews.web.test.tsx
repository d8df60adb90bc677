import { fireEvent, render, screen } from '@testing-library/react-native';
import { LightTouchable } from './lightViews.web';

test('what a mouse has pressed comes back once, and not again when the mouse leaves', () => {
  render(<LightTouchable />);
  const element = new EventTarget();
  const fading = { playbackRate: 1, play: jest.fn() };
  const currentTarget = Object.assign(element, { animate: () => fading });
  fireEvent(screen.root, 'pointerDown', { currentTarget, nativeEvent: {} });
  expect(fading.play).not.toHaveBeenCalled();
  element.dispatchEvent(new Event('pointerup'));
  element.dispatchEvent(new Event('pointerleave'));
  expect(fading.play).toHaveBeenCalledTimes(1);
});
