/*
 * Draws the browser's sign-in button from a `Pressable` with an optional icon and a title, taking
 * the same props as the phone's button so that callers needn't distinguish the two.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { AppleSignInButtonProps } from './AppleSignInButton';
import { dialogFonts } from './dialogs/dialogTheme';
import { fitText } from './fitText';
import { Text } from './texts';

export type { AppleSignInButtonProps } from './AppleSignInButton';

export function AppleSignInButton({ width, title, icon, onPress }: AppleSignInButtonProps) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, { width }, pressed && styles.pressed]}
    >
      {icon}
      <Text {...fitText} style={styles.title}>
        {title}
      </Text>
    </Pressable>
  );
}

/**
 * The height of 45 equals that of the phone's button. `flexShrink` lets a long title give way to
 * the icon and padding.
 */
const styles = StyleSheet.create({
  button: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: '#FFFFFF',
  },
  pressed: { opacity: 0.7 },
  title: { flexShrink: 1, ...dialogFonts.bold, color: '#000000', fontSize: 17 },
});
