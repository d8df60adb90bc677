import { registerRootComponent } from 'expo';
import { memo } from 'react';
import { Provider } from 'react-redux';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { RiderItemFollow, type RiderSummary } from '@/shared/profile/RiderItem';
import { HitList } from '@/shared/search/HitList';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { createBrumoStore } from '@/store';

export interface ListFigures {
  /** A second, while the list moves and before. */
  readonly frames: number;
  readonly framesAtRest: number;
  readonly rowsInMiddle: number;
  readonly rowsAtEnd: number;
}

declare global {
  var measureList: (riders: number) => Promise<ListFigures>;
}

/** As fast as a thumb throws a list, in points a frame. */
const SPEED = 60;

const { store } = createBrumoStore();

const Row = memo(function Row({ rider }: { rider: RiderSummary }) {
  return <RiderItemFollow rider={rider} onPress={() => {}} />;
});

/** This page has one list and nothing else. `list.ts` calls this from outside. */
globalThis.measureList = async (count) => {
  const riders = Array.from(
    { length: count },
    (_, number): RiderSummary => ({
      _id: `${number}`,
      username: `Rider ${number}`,
      location: { humanized: 'Belvento' },
    }),
  );
  registerRootComponent(() => (
    <Provider store={store}>
      <BrumoThemeProvider>
        <ThemedBackground>
          <HitList
            data={riders}
            keyExtractor={({ _id }) => _id}
            renderItem={({ item }) => <Row rider={item} />}
          />
        </ThemedBackground>
      </BrumoThemeProvider>
    </Provider>
  ));
  const list = await findList();
  const framesAtRest = await countFrames(() => false, 60);
  const isThere = (number: number) => document.querySelector(`[aria-label="Rider ${number}"]`) !== null;
  let rowsInMiddle = 0;
  const frames = await countFrames(() => {
    list.scrollTop += SPEED;
    if (!rowsInMiddle && document.body.textContent?.includes(`Rider ${count / 2}`))
      rowsInMiddle = countRows();
    return isThere(count - 1);
  });
  return { frames, framesAtRest, rowsInMiddle, rowsAtEnd: countRows() };
};

/** The list grows as it is scrolled, so it is no more than a few screens long now. */
async function findList(): Promise<Element> {
  await new Promise((done) => setTimeout(done, 2_000));
  const list = [...document.querySelectorAll('div')].find((box) => box.scrollHeight > 2 * box.clientHeight);
  if (!list) throw new Error('There is no list to scroll.');
  return list;
}

const countRows = () => document.querySelectorAll('[aria-label^="Rider "]').length;

/** Calls `step` in each frame until it returns true. Gives how many there were in a second. */
async function countFrames(step: () => boolean, most = Number.POSITIVE_INFINITY): Promise<number> {
  const start = performance.now();
  let frames = 0;
  let isOver = false;
  while (!isOver && frames < most) {
    await new Promise(requestAnimationFrame);
    frames += 1;
    isOver = step();
  }
  return (frames * 1_000) / (performance.now() - start);
}
