/*
 * Draws a stack's header from the screen's options: a title between a left and a right slot, below
 * the top safe area. Each slot has an error boundary of its own, so a button that fails to render
 * does not take the title with it.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBehindModals } from '@/platform/modals/ModalStage';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { HeaderFrame } from '@/shared/navigation/HeaderFrame';

/**
 * The header of every stack. It is a React component because native headers support neither capitals nor letter
 * spacing.
 */
export function StackHeader({ options, back }: NativeStackHeaderProps) {
  const { top } = useSafeAreaInsets();
  // `headerTitle` falls back to `title`, and `title` to an empty string, so a screen that sets
  // neither still gets a header.
  const { title = '', headerTitle = title, headerLeft, headerRight } = options;
  const modalProps = useBehindModals();
  const canGoBack = back !== undefined;
  return (
    <View style={[{ paddingTop: top }, options.headerStyle]} {...modalProps}>
      <HeaderFrame
        title={typeof headerTitle === 'function' ? headerTitle({ children: title }) : headerTitle}
        left={<LocalErrorBoundary>{headerLeft?.({ canGoBack })}</LocalErrorBoundary>}
        right={<LocalErrorBoundary>{headerRight?.({ canGoBack })}</LocalErrorBoundary>}
      />
    </View>
  );
}
