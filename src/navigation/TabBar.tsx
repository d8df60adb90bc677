import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/shared/icons/Icon';
import { TABBAR_HEIGHT, useTheme } from '@/shared/theme';
import { TabTitle } from '@/shared/typography';
import { tabs } from './tabs';

interface Props {
  chosen: string | undefined;
  onChoose: (name: string) => void;
}

export function TabBar({ chosen, onChoose }: Props) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  return (
    <View
      role="tablist"
      style={{ flexDirection: 'row', backgroundColor: theme.background, paddingBottom: insets.bottom }}
    >
      {Object.entries(tabs).map(([name, { label, icon }]) => {
        const isChosen = name === chosen;
        const color = isChosen ? theme.buttonSecondary : theme.iconDefault;
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={isChosen}
            style={styles.tab}
            onPress={() => onChoose(name)}
          >
            {icon && <Icon name={icon} size={50} color={color} />}
            <TabTitle textTransform="uppercase" style={{ color }}>
              {label()}
            </TabTitle>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, height: TABBAR_HEIGHT, alignItems: 'center', justifyContent: 'flex-end' },
});
