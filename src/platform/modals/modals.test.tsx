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
const seen = () => screen.queryAllByText(/./).map((text) => text.props.children);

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

test('one opened from another lies above it, and what nobody asked for waits until all are closed', () => {
  const { rerender } = render(screens(false));
  press('Likes');
  rerender(screens(true));
  expect(seen()).toEqual(['Report']);
  press('Report');
  expect(seen()).toEqual(['Why?']);
  pressBack();
  expect(seen()).toEqual(['Report']);
  pressBack();
  wait(250);
  expect(seen()).toEqual(['News']);
  rerender(screens(false));
  expect(seen()).toEqual(['Likes']);
});

const Bar = () => (
  <View {...useBehindModals()}>
    <Text>Tabs</Text>
  </View>
);

test('one that lets the page below be used keeps its bars out of reach all the same', () => {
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
  expect(seen()).toEqual(['Map', 'Tabs']);
  rerender(page(true));
  expect(seen()).toEqual(['Map', 'Where?']);
});
