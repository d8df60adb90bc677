import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BodyTiny, Title3 } from '@/shared/typography';

/** Pieces of the kit that belong together. */
export function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.group}>
      <Title3 accessibilityRole="header" mb={16}>
        {title}
      </Title3>
      {children}
    </View>
  );
}

/** One piece, or its states in a row. */
export function Piece({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.piece}>
      <BodyTiny mb={4}>{name}</BodyTiny>
      <View style={styles.states}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { paddingHorizontal: 16, paddingVertical: 24 },
  piece: { marginBottom: 16 },
  states: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
