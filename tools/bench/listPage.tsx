import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { memo, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import type { ProfileSummary } from '@/model/records';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { RiderItemFollow, type RiderSummary } from '@/shared/profile/RiderItem';
import { HitList } from '@/shared/search/HitList';
import { searchService } from '@/shared/search/searchService';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { createBrumoStore } from '@/store';

export interface ListFigures {
  /** A second, while the list moves. */
  readonly frames: number;
  readonly rowsAtEnd: number;
  /** Milliseconds until the scrolled list is gone. */
  readonly closing: number;
}

/** Riders as they are found, or one word in as much room. */
const rows = {
  riders: memo(({ rider }: { rider: RiderSummary }) => <RiderItemFollow rider={rider} onPress={() => {}} />),
  words: memo(({ rider }: { rider: RiderSummary }) => (
    <View style={{ height: 79 }}>
      <Text>{rider.username}</Text>
    </View>
  )),
};

declare global {
  var measureList: (kind: keyof typeof rows, count: number) => Promise<ListFigures>;
}

/** As fast as a thumb throws a list, in points a frame. */
const SPEED = 60;

const { store } = createBrumoStore();

/** This page has one list and nothing else. `list.ts` calls this from outside. */
globalThis.measureList = async (kind, count) => {
  const Row = rows[kind];
  const { hits } = await searchService.search<ProfileSummary>('profile', '');
  const riders = Array.from({ length: count }, (_, number): RiderSummary => {
    const { avatarUrl, ...hit } = hits[number % hits.length] ?? { _id: '', username: '' };
    return { ...hit, _id: `${number}`, username: `${hit.username} ${number}`, profilePhotoUrl: avatarUrl };
  });
  registerRootComponent(() => <Page riders={riders} Row={Row} />);
  const list = await findList();
  const start = performance.now();
  let frames = 0;
  while (!list.lastElementChild?.textContent?.includes(` ${count - 1}`)) {
    await new Promise(requestAnimationFrame);
    list.parentElement?.scrollBy(0, SPEED);
    frames += 1;
  }
  const end = performance.now();
  // One more stands for all rows that are not there.
  const rowsAtEnd = list.childElementCount - 1;
  const gone = new Promise<void>((done) => {
    const observer = new MutationObserver(() => !list.isConnected && done());
    observer.observe(document, { childList: true, subtree: true });
  });
  const closed = performance.now();
  close();
  await gone;
  return { frames: (frames * 1_000) / (end - start), rowsAtEnd, closing: performance.now() - closed };
};

interface PageProps {
  riders: readonly RiderSummary[];
  Row: (typeof rows)[keyof typeof rows];
}

let close = () => {};

function Page({ riders, Row }: PageProps) {
  const [isOpen, setOpen] = useState(true);
  useEffect(() => {
    close = () => setOpen(false);
  }, []);
  return (
    <Provider store={store}>
      <BrumoThemeProvider>
        <NavigationContainer>
          <ThemedBackground>
            {isOpen && (
              <HitList
                data={riders}
                keyExtractor={({ _id }) => _id}
                renderItem={({ item }) => <Row rider={item} />}
              />
            )}
          </ThemedBackground>
        </NavigationContainer>
      </BrumoThemeProvider>
    </Provider>
  );
}

/** What holds the rows. It grows as it is scrolled, so it is no more than a few screens long now. */
async function findList(): Promise<Element> {
  const isLong = (box: Element) => box.scrollHeight > 2 * box.clientHeight;
  let list: Element | undefined;
  while (!list?.firstElementChild) {
    await new Promise((done) => setTimeout(done, 1_000));
    list = [...document.querySelectorAll('div')].find(isLong);
  }
  return list.firstElementChild;
}
