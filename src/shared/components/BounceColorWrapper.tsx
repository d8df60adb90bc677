import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface BounceColorWrapperProps {
  children?: ReactNode;
  /** Shows the page's colour above the content and the surfaces' colour below it, instead of the other way round. */
  reverse?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A scroll view that matches the page's colours where the rider overscrolls it. */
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
      <Backdrop>
        <View style={{ flex: 1, backgroundColor: topBounceColor }} />
        <View style={{ flex: 1, backgroundColor: bottomBounceColor }} />
      </Backdrop>
      {children}
    </View>
  );
}

const Backdrop = styled(View)(StyleSheet.absoluteFill);
