import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BodyTiny, Title3 } from '@/shared/typography';

interface GroupProps {
  title: string;
  /** For components that take the full width of the screen. */
  wide?: boolean;
  children: ReactNode;
}

/** A titled group of components. */
export function Group({ title, wide, children }: GroupProps) {
  return (
    <View style={styles.group}>
      <Title3 accessibilityRole="header" mb={16} style={styles.inset}>
        {title}
      </Title3>
      <View style={!wide && styles.inset}>{children}</View>
    </View>
  );
}

/** One component, or its states in a row. */
export function Example({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.example}>
      <BodyTiny mb={4}>{name}</BodyTiny>
      <View style={styles.states}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { paddingVertical: 24 },
  inset: { marginHorizontal: 16 },
  example: { marginBottom: 16 },
  states: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
