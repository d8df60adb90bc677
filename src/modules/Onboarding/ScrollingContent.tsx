import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { styled } from '@/shared/theme/styled';

/** Content that fills a page and scrolls when it is too high, so that the buttons below it stay visible. */
export function ScrollingContent({ children }: { children: ReactNode }) {
  return (
    <Content nestedScrollEnabled contentContainerStyle={styles.fullHeight}>
      {children}
    </Content>
  );
}

const Content = styled(ScrollView)((theme) => ({
  flexGrow: 1,
  // In landscape the screen is lower than this, and the whole page scrolls. Phones ignore `flexBasis: 0` here.
  flexShrink: 0,
  height: 240,
  backgroundColor: theme.deepBackground,
}));

const styles = StyleSheet.create({ fullHeight: { flexGrow: 1 } });
