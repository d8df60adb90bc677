import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { type ComponentType, memo, useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { Provider } from 'react-redux';
import { createBrumoStore } from '@/appStore';
import type { ProfileSummary } from '@/model/records';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { RiderItemFollow } from '@/shared/profile/RiderItem';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import { HitList } from '@/shared/search/HitList';
import { SearchWrap } from '@/shared/search/SearchWrap';
import { searchService } from '@/shared/search/searchService';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';

/** Shows a button that opens and closes a list: Brumo's list of riders, or React Native's own with empty rows. */
export async function showButton(kind: 'riders' | 'empty', count: number, height: number): Promise<void> {
  const List = kind === 'riders' ? await riderList(count) : emptyList(count, height);
  registerRootComponent(() => {
    const [isOpen, setOpen] = useState(false);
    return (
      <View style={{ flex: 1 }}>
        <Pressable
          role="button"
          aria-label="Open or close"
          style={{ height: 44 }}
          onPress={() => setOpen(!isOpen)}
        />
        {isOpen && <List />}
      </View>
    );
  });
}

/** Marks a row for `lists.ts`. */
const rowProps = (row: string) => ({ dataSet: { row } });

function emptyList(count: number, height: number): ComponentType {
  const rows = Array.from({ length: count }, (_, number) => `${number}`);
  return () => (
    <FlatList
      data={rows}
      keyExtractor={(row) => row}
      renderItem={({ item }) => <View style={{ height }} {...rowProps(item)} />}
    />
  );
}

const RiderRow = memo(({ rider }: { rider: RiderSummary }) => (
  <View {...rowProps(rider._id)}>
    <RiderItemFollow rider={rider} onPress={() => {}} />
  </View>
));

async function riderList(count: number): Promise<ComponentType> {
  const { store } = createBrumoStore();
  const { hits } = await searchService.search<ProfileSummary>('profile', '');
  const riders = Array.from({ length: count }, (_, number): RiderSummary => {
    const { avatarUrl, ...hit } = hits[number % hits.length] ?? { _id: '', username: '' };
    return { ...hit, _id: `${number}`, username: `${hit.username} ${number}`, profilePhotoUrl: avatarUrl };
  });
  return () => (
    <Provider store={store}>
      <BrumoThemeProvider>
        <NavigationContainer>
          <ThemedBackground>
            <SearchWrap indexName="profile">
              <HitList
                data={riders}
                keyExtractor={({ _id }) => _id}
                renderItem={({ item }) => <RiderRow rider={item} />}
              />
            </SearchWrap>
          </ThemedBackground>
        </NavigationContainer>
      </BrumoThemeProvider>
    </Provider>
  );
}
