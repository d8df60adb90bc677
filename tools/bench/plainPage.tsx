import { registerRootComponent } from 'expo';
import { FlatList, View } from 'react-native';

const { count, height } = Object.fromEntries(new URLSearchParams(location.search));
const rows = Array.from({ length: Number(count) }, (_, number) => `${number}`);

/** The plainest list that there is: React Native's own with empty rows. `feed.ts` scrolls it. */
registerRootComponent(() => (
  <FlatList
    data={rows}
    keyExtractor={(row) => row}
    renderItem={({ item }) => <View style={{ height: Number(height) }} {...{ dataSet: { row: item } }} />}
  />
));
