/*
 * Runs the same timeline twice, once with the application in the background and once with a page
 * modal over the feed, and counts the calls of fetchLatest. Polling has to pause in both cases and
 * resume without losing the time that has passed.
 */
import { act } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Modal } from '@/platform/modals/Modal';
import { mockAppState } from '../../../test/mockAppState';
import { renderInApp } from '../../../test/render';
import { withModals } from '../../../test/withModals';
import { BufferedFeed } from './BufferedFeed';

const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1_000));

test.each(['background', 'page'] as const)(
  'a feed behind a %s does not poll for newer items',
  async (cover) => {
    const changeAppState = mockAppState();
    const fetchLatest = jest.fn();
    const feed = (hasPage: boolean) =>
      withModals(
        <>
          <BufferedFeed fetchLatest={fetchLatest} feed="one" hasNewItems={false} text="" onPress={() => {}} />
          {hasPage && (
            <Modal label="Cockpit" shape="page" onClose={() => {}}>
              <Text>42 km/h</Text>
            </Modal>
          )}
        </>,
      );
    const { rerender } = renderInApp(feed(false));
    const hide = async (isHidden: boolean) => {
      if (cover === 'page') rerender(feed(isHidden));
      else changeAppState(isHidden ? 'background' : 'active');
      await wait(0);
    };

    // No frequency is given, so the default of 15 seconds applies.
    await wait(15);
    expect(fetchLatest).toHaveBeenCalledTimes(1);
    await wait(5);
    await hide(true);
    await wait(5);
    await hide(false);
    expect(fetchLatest).toHaveBeenCalledTimes(1);
    // The 5 hidden seconds count: 5 + 5 + 5 make the interval full.
    await wait(5);
    expect(fetchLatest).toHaveBeenCalledTimes(2);

    await hide(true);
    await wait(60);
    expect(fetchLatest).toHaveBeenCalledTimes(2);
    // The poll is overdue after 60 seconds, so one follows at once, not four.
    await hide(false);
    expect(fetchLatest).toHaveBeenCalledTimes(3);
    await wait(15);
    expect(fetchLatest).toHaveBeenCalledTimes(4);
  },
);
