import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';

const { count, height, isClosed } = Object.fromEntries(new URLSearchParams(location.search));
const rows = Array.from({ length: Number(count) }, (_, number) => `${number}`);

/** The plainest list that there is: React Native's own with empty rows. It is scrolled and opened from outside. */
function PlainList() {
  const [isOpen, setOpen] = useState(!isClosed);
  if (!isOpen) return <Pressable role="button" style={{ flex: 1 }} onPress={() => setOpen(true)} />;
  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => row}
      renderItem={({ item }) => <View style={{ height: Number(height) }} {...{ dataSet: { row: item } }} />}
    />
  );
}

registerRootComponent(PlainList);
