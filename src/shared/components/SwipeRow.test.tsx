import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { renderInApp } from '../../../test/render';
import { SwipeRow, type SwipeRowHandle } from './SwipeRow';
import { Option } from './swipeRowParts';

jest.mock('@/platform/HorizontalDrag', () => jest.requireActual('@/platform/HorizontalDrag.web'));

test('a row reports once that it has opened, and can be closed from outside', () => {
  const row = createRef<SwipeRowHandle>();
  const onOpen = jest.fn();
  renderInApp(
    <SwipeRow ref={row} width={88} onOpen={onOpen} actions={<Text>Delete</Text>}>
      <Text>A jacket</Text>
    </SwipeRow>,
  );
  const isOpen = () => screen.queryByTestId('close-row', { includeHiddenElements: true }) !== null;
  // A keyboard user reaches the option by moving the focus.
  fireEvent(screen.getByText('Delete'), 'focus');
  fireEvent(screen.getByText('Delete'), 'focus');
  expect(onOpen).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);
  act(() => row.current?.close());
  expect(isOpen()).toBe(false);
});

test('a row stays open until what an action opens has covered it', () => {
  const actions = (
    <View testID="actions">
      <Option label="Report" background="red" closesAfter={700} onPress={() => {}}>
        <Text>!</Text>
      </Option>
    </View>
  );
  renderInApp(
    <SwipeRow width={88} actions={actions}>
      <Text>A comment</Text>
    </SwipeRow>,
  );
  const isOpen = () => screen.queryByTestId('close-row', { includeHiddenElements: true }) !== null;
  fireEvent(screen.getByTestId('actions'), 'focus');
  fireEvent.press(screen.getByRole('button', { name: 'Report' }));
  // The covering page takes the focus.
  fireEvent(screen.getByTestId('actions'), 'blur');
  act(() => jest.advanceTimersByTime(600));
  expect(isOpen()).toBe(true);
  act(() => jest.advanceTimersByTime(100));
  expect(isOpen()).toBe(false);
});

test('VoiceOver presses an action, not the row that covers it', () => {
  const press = jest.fn();
  renderInApp(
    <Option label="Delete" background="red" onPress={press}>
      <Text>X</Text>
    </Option>,
  );
  // iOS calls the native view, not the components around it.
  act(() => screen.getByRole('button', { name: 'Delete' }).props.onAccessibilityTap());
  expect(press).toHaveBeenCalledTimes(1);
});
