import { useState } from 'react';
import { TabBar } from '@/navigation/TabBar';
import { tabs } from '@/navigation/tabs';
import { Group } from './Group';

export function Navigation() {
  const [tab, setTab] = useState(Object.keys(tabs)[0]);
  return (
    <Group title="The tab bar" wide>
      <TabBar selected={tab} onSelect={setTab} />
    </Group>
  );
}
