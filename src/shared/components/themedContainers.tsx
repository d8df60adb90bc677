import type { ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { styled } from '@/shared/theme/styled';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';
import { SafeAreaView } from './SafeAreaView';

const pageBackground = (theme: ThemeConfig) => ({ backgroundColor: theme.deepBackground });

export const ThemedView = styled(View)(pageBackground);

/** The background of a page. Most screens start with one. */
export const ThemedBackground = styled(ThemedView)({ flex: 1 });

export const ThemedScrollView = styled(ScrollView)(pageBackground);
export const ThemedKeyboardAwareScrollView = styled(KeyboardAwareScrollView)(pageBackground);
export const ThemedKeyboardAvoidingView = styled(KeyboardAvoidingView)(pageBackground);
export const KeyboardAvoidingContainer = styled(ThemedKeyboardAvoidingView)({ height: '100%' });

const ThemedSafeArea = styled(SafeAreaView)(pageBackground);

/** Adds padding for the notch and the home indicator, or only at the given `edges`. */
export function ThemedSafeAreaView(props: ComponentProps<typeof ThemedSafeArea>) {
  return <ThemedSafeArea edges={['top', 'bottom']} {...props} />;
}
