/*
 * Draws the current toasts as cards, centred in a layer that fills its parent. A loading toast
 * becomes a spinner and any other kind its text, on the background colour that the toast brings
 * with it.
 */
import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { currentToasts, watchToasts } from './toasts';

/** Draws the toasts over everything. */
export function ToastHost() {
  const toasts = useSyncExternalStore(watchToasts, currentToasts);
  // Without `pointerEvents="none"`, the layer would catch the touches meant for the screen below.
  return (
    <Layer pointerEvents="none" accessibilityLiveRegion="polite">
      {toasts.map(({ id, kind, text, backgroundColor }) => (
        <Card key={id} style={{ backgroundColor }}>
          {kind === 'loading' ? (
            <ActivityIndicator size="large" color={colors.white} />
          ) : (
            <Body color="white" mb={0}>
              {text}
            </Body>
          )}
        </Card>
      ))}
    </Layer>
  );
}

/**
 * The layer has no colour of its own, so the screen stays visible around the cards.
 */
const Layer = styled(View)({ ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' });
const Card = styled(View)({ padding: spacing(2), borderRadius: spacing(1) });
