import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface BounceColorWrapperProps {
  children?: ReactNode;
  /** The page's colour above, and that of its surfaces below. */
  reverse?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Scrolls its children. Pulled past its ends, it shows at each the colour that the page has there. */
export function BounceColorWrapper({ children, reverse, style }: BounceColorWrapperProps) {
  const { background, deepBackground } = useTheme();
  return (
    <AppScrollViewIOSBounceColorsWrapper
      style={style}
      topBounceColor={reverse ? deepBackground : background}
      bottomBounceColor={reverse ? background : deepBackground}
    >
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>{children}</ScrollView>
    </AppScrollViewIOSBounceColorsWrapper>
  );
}

interface BounceColorsProps extends ViewProps {
  topBounceColor: string;
  bottomBounceColor: string;
}

function AppScrollViewIOSBounceColorsWrapper({
  topBounceColor,
  bottomBounceColor,
  children,
  ...view
}: BounceColorsProps) {
  return (
    <View {...view}>
      <Behind>
        <View style={{ flex: 1, backgroundColor: topBounceColor }} />
        <View style={{ flex: 1, backgroundColor: bottomBounceColor }} />
      </Behind>
      {children}
    </View>
  );
}

const Behind = styled(View)(StyleSheet.absoluteFill);
