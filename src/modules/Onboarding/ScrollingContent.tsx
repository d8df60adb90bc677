import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { styled } from '@/shared/theme/styled';

/** Fills a page, and scrolls by itself where it is too high: the way on stays in sight below it. */
export function ScrollingContent({ children }: { children: ReactNode }) {
  return (
    <Content nestedScrollEnabled contentContainerStyle={styles.whole}>
      {children}
    </Content>
  );
}

const Content = styled(ScrollView)((theme) => ({
  flexGrow: 1,
  flexShrink: 1,
  flexBasis: 0,
  // On its side a phone has no room for this: then the page scrolls as well.
  minHeight: 240,
  backgroundColor: theme.deepBackground,
}));

const styles = StyleSheet.create({ whole: { flexGrow: 1 } });
