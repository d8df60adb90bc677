/*
 * Draws the toasts kept in a module outside React, subscribing to that list and rendering again
 * when it changes. Loading toasts are reduced to one spinner in the centre, while texts are split
 * by position into a centre and a bottom layer. A card fades in when it mounts and fades out when
 * its toast is marked as leaving; removing it from the list is left to the toasts module, which
 * shares the fade duration.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconNames } from '@/model/drawings';
import { animate } from '@/platform/motion';
import { announce, liveRegion } from '@/shared/announce';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing, TABBAR_HEIGHT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { clearToasts, currentToasts, FADE_MS, subscribeToToasts, type Toast } from '@/shared/toasts/toasts';
import { Body } from '@/shared/typography';
import { useAppSelector } from '@/store/hooks';

/** Shows toasts over everything. Taps pass through them. */
export function ToastHost() {
  // React compares snapshots by identity, so currentToasts has to return the same array until
  // something changes, or this would render without end.
  const toasts = useSyncExternalStore(subscribeToToasts, currentToasts);
  const { bottom } = useSafeAreaInsets();
  // Read just to trigger the effect below. That effect returns clearToasts as its cleanup, so it
  // runs when the rider changes and on unmount, not on the first mount.
  const rider = useAppSelector(({ auth }) => auth.user.profile);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the next rider does not wait for what this one has started
  useEffect(() => clearToasts, [rider]);
  const texts = toasts.filter(({ kind }) => kind !== 'loading');
  const cardsAt = (position: Toast['position']) =>
    texts.filter((text) => text.position === position).map((text) => <Card key={text.id} {...text} />);
  // Several loading toasts share one spinner.
  const spinners = toasts.filter(({ kind }) => kind === 'loading');
  // A spinner that stays wins over one that is fading out, so a new loading is visible at once. If
  // all are leaving, the first is still drawn and can finish its fade.
  const spinner = spinners.find(({ isLeaving }) => !isLeaving) ?? spinners[0];
  return (
    // Always mounted: a screen reader only announces changes inside a live region.
    <View pointerEvents="none" {...liveRegion('polite')} style={StyleSheet.absoluteFill}>
      <Layer style={{ justifyContent: 'center' }}>
        {spinner && <Card {...spinner} />}
        {cardsAt('center')}
      </Layer>
      <Layer style={{ justifyContent: 'flex-end', paddingBottom: bottom + TABBAR_HEIGHT + spacing(2) }}>
        {cardsAt('bottom')}
      </Layer>
    </View>
  );
}

/**
 * One animated value drives both the opacity and the scale. The spinner's card has no key, so it
 * stays mounted when another loading toast takes over, and does not start again from zero.
 */
function Card({ kind, text, backgroundColor, isLeaving }: Toast) {
  // The initialiser runs once, so the same animated value survives every render. Starting at 0
  // makes a new card fade in.
  const [visibility] = useState(() => new Animated.Value(0));
  useEffect(() => animate(visibility, isLeaving ? 0 : 1, FADE_MS), [visibility, isLeaving]);
  // Depends on the text alone, so fading out does not announce it again. A spinner without a text
  // announces nothing.
  useEffect(() => {
    if (text) announce(text);
  }, [text]);

  // The card grows slightly as it appears: at a visibility of 0.5 the scale is 0.95.
  const scale = visibility.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });
  return (
    <Surface style={{ backgroundColor, opacity: visibility, transform: [{ scale }] }}>
      {kind === 'loading' && (
        <ThemedActivityIndicator testID="toast-spinner" size="large" color={colors.white} />
      )}
      {kind === 'success' && <Icon name={IconNames.Check} size={32} color={colors.white} />}
      {text ? <Text>{text}</Text> : null}
    </Surface>
  );
}

/**
 * Both layers fill the screen independently, so cards at the bottom never push those in the
 * centre.
 */
const Layer = styled(View)({ ...StyleSheet.absoluteFill, alignItems: 'center', gap: spacing(1) });
const Surface = styled(Animated.View)({
  alignItems: 'center',
  gap: spacing(1),
  maxWidth: 320,
  marginHorizontal: spacing(3),
  paddingVertical: spacing(1.5),
  paddingHorizontal: spacing(2),
  borderRadius: spacing(1),
});
const Text = styled(Body)((theme) => ({
  color: theme.textNegativeHighContrast,
  textAlign: 'center',
  marginBottom: 0,
}));
