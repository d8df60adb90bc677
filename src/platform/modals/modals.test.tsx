import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { withModals } from '../../../test/withModals';
import { type BackPressHandler, onBackPress } from '../backButton';
import { Modal } from './Modal';
import { useBehindModals } from './ModalStage';

const handlers: BackPressHandler[] = [];
jest.mock('../backButton', () => ({ onBackPress: jest.fn() }));
jest.mocked(onBackPress).mockImplementation((handler) => {
  handlers.unshift(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
});

const press = (name: string) => fireEvent.press(screen.getByText(name));
const pressBack = () => act(() => void handlers.some((handle) => handle()));
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/** The texts that are reachable. */
const visibleTexts = () => screen.queryAllByText(/./).map((text) => text.props.children);

/** A text that opens a modal with its children. */
function Opener({ name, children }: { name: string; children?: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setOpen(true)}>{name}</Text>
      {isOpen && (
        <Modal shape="card" label={name} onClose={() => setOpen(false)}>
          {children}
        </Modal>
      )}
    </>
  );
}

const news = (
  <Modal waitsForOthers shape="card" label="News" onClose={() => {}}>
    <Text>News</Text>
  </Modal>
);
const screens = (hasNews: boolean) =>
  withModals(
    <>
      <Opener name="Likes">
        <Opener name="Report">
          <Text>Why?</Text>
        </Opener>
      </Opener>
      {hasNews && news}
    </>,
  );

test('a modal opened from another lies above it, and one that waits for others opens when all are closed', () => {
  const { rerender } = render(screens(false));
  press('Likes');
  rerender(screens(true));
  expect(visibleTexts()).toEqual(['Report']);
  press('Report');
  expect(visibleTexts()).toEqual(['Why?']);
  pressBack();
  expect(visibleTexts()).toEqual(['Report']);
  pressBack();
  wait(250);
  expect(visibleTexts()).toEqual(['News']);
  rerender(screens(false));
  expect(visibleTexts()).toEqual(['Likes']);
});

const Bar = () => (
  <View {...useBehindModals()}>
    <Text>Tabs</Text>
  </View>
);

test('a see-through modal leaves the page below usable, but not its bars', () => {
  const place = (
    <Modal isSeeThrough shape="page" label="Place" onClose={() => {}}>
      <Text>Where?</Text>
    </Modal>
  );
  const page = (isChoosing: boolean) =>
    withModals(
      <>
        <Text>Map</Text>
        <Bar />
        {isChoosing && place}
      </>,
    );
  const { rerender } = render(page(false));
  expect(visibleTexts()).toEqual(['Map', 'Tabs']);
  rerender(page(true));
  expect(visibleTexts()).toEqual(['Map', 'Where?']);
});
