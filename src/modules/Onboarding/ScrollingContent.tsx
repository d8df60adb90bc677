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
  // Where a page is too low even for this, as on its side, the page scrolls as well. Phones count a height here, but
  // leave `flexBasis` out.
  flexShrink: 0,
  height: 240,
  backgroundColor: theme.deepBackground,
}));

const styles = StyleSheet.create({ whole: { flexGrow: 1 } });
