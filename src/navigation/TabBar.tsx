/*
 * Draws the bar from the table of tabs and reports presses through onSelect. It keeps no selection
 * of its own: the owner passes in the selected name, and colours and accessibility state follow
 * from it. A tab without an icon shows the rider's picture, which is positioned absolutely and so
 * takes no room from the label. The bar also follows the keyboard's visibility, and on Android it
 * disappears while the keyboard is open.
 */
import { useSyncExternalStore } from 'react';
import { Keyboard, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconNames } from '@/model/drawings';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { fitText } from '@/platform/fitText';
import { useBehindModals } from '@/platform/modals/ModalStage';
import { MyUserAvatar } from '@/shared/components/avatars';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, TAB_PICTURE_OVERHANG, TABBAR_HEIGHT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { InterstateBold } from '@/shared/typography';
import { tabs } from './tabs';

interface Props {
  selected: string | undefined;
  onSelect: (name: string) => void;
}

export function TabBar({ selected, onSelect }: Props) {
  const theme = useTheme();
  const { bottom, left, right } = useSafeAreaInsets();
  const modalProps = useBehindModals();
  // React reads isVisible on render and again after each keyboard event, and an event causes a new
  // render only if the answer changed. This hook and the ones above have to stay before the early
  // return, or the number of hooks would differ between renders.
  const isKeyboardOpen = useSyncExternalStore(subscribeToKeyboard, () => Keyboard.isVisible());
  // On Android the keyboard would push the bar up with the page. On iOS the bar stays below the keyboard.
  if (isKeyboardOpen && Platform.OS === 'android') return null;

  // The bar sets no height of its own. The tabs are TABBAR_HEIGHT high and the inset is added
  // below them, so a bottom inset of 34 makes the bar TABBAR_HEIGHT + 34 high.
  return (
    <Bar
      role="tablist"
      style={{ paddingBottom: bottom, paddingLeft: left, paddingRight: right }}
      {...modalProps}
    >
      {Object.entries(tabs).map(([name, { label, icon, hint }]) => {
        // Matches no tab while `selected` is undefined.
        const isSelected = name === selected;
        const color = isSelected ? theme.buttonSecondary : theme.iconDefault;
        const picture = icon ? (
          <Icon name={icon} size={50} color={color} style={styles.icon} />
        ) : (
          <LocalErrorBoundary>
            <Picture isSelected={isSelected} />
          </LocalErrorBoundary>
        );
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={isSelected}
            style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
            onPress={() => onSelect(name)}
          >
            {hint ? <ConsumableTooltip {...hint}>{picture}</ConsumableTooltip> : picture}
            <Label
              {...fitText}
              maxFontSizeMultiplier={BAR_TEXT_LIMIT}
              style={{ color: isSelected ? theme.textButtonPrimary : theme.textLowContrast }}
            >
              {label()}
            </Label>
          </Pressable>
        );
      })}
    </Bar>
  );
}

/** The rider's own picture, with a hat on holidays. */
function Picture({ isSelected }: { isSelected: boolean }) {
  const theme = useTheme();
  const { enabled: isHoliday } = useHolidayContext();
  return (
    <View style={styles.picture}>
      <Frame style={{ borderColor: isSelected ? theme.buttonSecondary : theme.background }}>
        <MyUserAvatar style={styles.avatar} />
      </Frame>
      {isHoliday && (
        // Touches on the hat reach the page below it.
        <View style={styles.hat}>
          <Icon name={IconNames.Hat} size={50} color={colors.red} />
        </View>
      )}
    </View>
  );
}

/**
 * Defined outside the component so that its identity stays the same. A function made during the
 * render would have React unsubscribe and subscribe anew each time.
 */
function subscribeToKeyboard(onChange: () => void): () => void {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => {
    for (const listener of listeners) listener.remove();
  };
}

const Bar = styled(View)((theme) => ({ flexDirection: 'row', backgroundColor: theme.background }));
const Label = styled(InterstateBold)({
  // A larger label grows into the empty edge of the icons.
  flexShrink: 0,
  fontSize: 13,
  lineHeight: 15,
  textTransform: 'uppercase',
});
/**
 * The avatar's 56 plus a border of 2 on each side makes 60, so a radius of 30 or more gives a
 * circle. Unselected, the border takes the background's colour instead of going away, which keeps
 * the picture's size equal in both states.
 */
const Frame = styled(View)((theme) => ({
  overflow: 'hidden',
  borderRadius: 100,
  borderWidth: 2,
  backgroundColor: theme.background,
}));

const styles = StyleSheet.create({
  tab: { flex: 1, height: TABBAR_HEIGHT, alignItems: 'center', justifyContent: 'flex-end' },
  pressed: { opacity: 0.7 },
  // The icons have an empty edge.
  icon: { marginBottom: -5 },
  // With its frame, the picture is as high as the bar. It ends above the label.
  picture: { position: 'absolute', bottom: TAB_PICTURE_OVERHANG },
  avatar: { width: 56, height: 56, borderRadius: 28 },
  hat: { position: 'absolute', top: -33, left: -5, pointerEvents: 'none' },
});
