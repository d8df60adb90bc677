import { fireEvent, render, screen } from '@testing-library/react-native';
import { Avatar } from './Avatar';

test('a picture that does not load gives way to the default one, until there is another', () => {
  const shown = () => screen.getByTestId('avatar').props.source[0].uri;
  const at = (uri: string) => <Avatar testID="avatar" source={{ uri }} />;

  render(at('https://pictures.example/1'));
  expect(shown()).toBe('https://pictures.example/1');
  fireEvent(screen.getByTestId('avatar'), 'error', { nativeEvent: {} });
  expect(shown()).not.toBe('https://pictures.example/1');
  screen.rerender(at('https://pictures.example/2'));
  expect(shown()).toBe('https://pictures.example/2');
});
