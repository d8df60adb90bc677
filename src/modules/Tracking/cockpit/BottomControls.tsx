/*
 * Draws a bar over the bottom of the screen, with one button while the ride is tracked and two
 * while it is paused. The bar keeps no state: isPaused chooses the buttons, and the actions come
 * from the caller. Behind the buttons, a gradient fades the content underneath into the background
 * colour.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { RoundButton } from '@/shared/components/RoundButton';
import { iconFactory } from '@/shared/icons/iconFactory';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import type { RideActions } from './useRideActions';

const texts = 'client.activities.tracking';

interface BottomControlsProps {
  isPaused: boolean;
  actions: RideActions;
}

/** The controls of a ride. They stay at the bottom of the screen, whatever the height of the sheet below them. */
export function BottomControls({ isPaused, actions }: BottomControlsProps) {
  // Added to the bar's height so that the buttons keep clear of the system's bar: an inset of 34
  // makes it 144 + 34 = 178 high.
  const { bottom } = useSafeAreaInsets();
  const { background } = useTheme();
  // The gradient starts with the background colour at zero alpha, so only the opacity changes
  // along the fade. Without an inset it is opaque from 32 / 144 of the height, just where the
  // padding ends and the buttons begin.
  return (
    <View style={[styles.bar, { height: CONTROLS_HEIGHT + bottom }]}>
      <LinearGradient
        colors={[withAlpha(background, 0), background]}
        locations={[0, FADE_HEIGHT / CONTROLS_HEIGHT]}
        style={styles.ground}
      />
      {isPaused ? <PausedButtons {...actions} /> : <TrackingButtons {...actions} />}
    </View>
  );
}

/**
 * Offers no way to finish, so a rider has to pause the ride first.
 */
const TrackingButtons = ({ pause }: RideActions) => (
  <RoundButton
    size="md"
    Icon={iconFactory(IconNames.Pause)}
    color={colors.blue2}
    label={I18n.t(`${texts}.pauseBtn`)}
    onPress={pause}
  />
);

const PausedButtons = ({ resume, finish }: RideActions) => (
  <>
    <Cell>
      <RoundButton
        size="md"
        Icon={iconFactory(IconNames.Resume)}
        color={colors.green}
        label={I18n.t(`${texts}.resumeBtn`)}
        onPress={resume}
      />
    </Cell>
    <Cell>
      <RoundButton
        size="md"
        Icon={iconFactory(IconNames.Finish)}
        color={colors.red1}
        label={I18n.t(`${texts}.finishBtn`)}
        onPress={finish}
      />
    </Cell>
  </>
);

/** Without the system's bar below them. */
export const CONTROLS_HEIGHT = 144;
const FADE_HEIGHT = 32;

/**
 * Equal fixed widths keep the two buttons evenly spaced, however long their labels are.
 */
const Cell = styled(View)({ width: 105 });
/**
 * The bar covers the full width, so "box-none" lets touches beside the buttons reach what lies
 * underneath. The gradient takes no touches at all.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    // A long label shrinks. The buttons stay side by side all the same.
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingTop: FADE_HEIGHT,
    pointerEvents: 'box-none',
  },
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
