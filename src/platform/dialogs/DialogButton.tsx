/*
 * Draws one button of a dialog, for both alerts and sheets. The colour of its text tells a
 * destructive choice from an ordinary one, and bold marks the preferred one. It takes its colours
 * from the dialog context, so it has to be rendered below `DialogHost`.
 */
import type { Ref } from 'react';
import { Pressable, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { innerFocusRing } from '../innerFocusRing';
import { Text } from '../texts';
import { useDialogContext } from './dialogContext';
import { dialogFonts, dialogSizes } from './dialogTheme';

interface DialogButtonProps {
  text: string;
  onPress: () => void;
  destructive?: boolean;
  /** In bold. */
  isPreferred?: boolean;
  /**
   * Lets the dialog give this button the initial focus when it opens.
   */
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
}

/**
 * The caller's `style` follows the base style and can override it, as when a sheet raises the
 * minimum height from 44 to 56. The pressed colour comes last, so it wins over both.
 */
export function DialogButton({ text, onPress, destructive, isPreferred, ref, style }: DialogButtonProps) {
  const { theme } = useDialogContext();
  return (
    <Pressable
      ref={ref}
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, style, pressed && { backgroundColor: theme.pressed }]}
    >
      <Text
        style={[
          styles.text,
          { color: destructive ? theme.destructive : theme.action },
          isPreferred && styles.preferred,
        ]}
      >
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: dialogSizes.target,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    // The card clips its content.
    ...innerFocusRing.button,
  },
  text: { ...dialogFonts.regular, fontSize: 17, lineHeight: 22, textAlign: 'center' },
  preferred: dialogFonts.bold,
});
