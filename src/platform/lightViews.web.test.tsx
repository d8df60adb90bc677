import { fireEvent, render, screen } from '@testing-library/react-native';
import { LightTouchable } from './lightViews.web';

test('what a mouse has pressed fades back once, and not again when the mouse leaves', () => {
  render(<LightTouchable />);
  const element = new EventTarget();
  const animation = { playbackRate: 1, play: jest.fn() };
  const currentTarget = Object.assign(element, { animate: () => animation });
  fireEvent(screen.root, 'pointerDown', { currentTarget, nativeEvent: {} });
  expect(animation.play).not.toHaveBeenCalled();
  element.dispatchEvent(new Event('pointerup'));
  element.dispatchEvent(new Event('pointerleave'));
  expect(animation.play).toHaveBeenCalledTimes(1);
});
