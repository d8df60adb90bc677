/*
 * Draws a pressable row with a refresh icon and a message, both in the theme's warning colour; the
 * message is also the accessible name.
 */
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

/** A message below a post's pictures that some were not sent. A press retries. */
export function RetryRow({ text, onPress }: { text: string; onPress: () => void }) {
  const { textWarning } = useTheme();
  const retry = () => {
    // The buttons below take the row's place.
    blockDoubleTap();
    // Comes after the guard because it may remove this row, and a quick second tap would then hit
    // whatever has moved into its place.
    onPress();
  };
  return (
    <Row accessibilityRole="button" accessibilityLabel={text} onPress={retry}>
      <Icon name={IconNames.Refresh} size={24} color={textWarning} />
      <Text>{text}</Text>
    </Row>
  );
}

const Row = styled(Touchable)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  minHeight: 44,
  paddingVertical: spacing(1),
});
/**
 * Takes the width that the icon leaves, so a long message wraps inside the row.
 */
const Text = styled(Body)((theme) => ({ flex: 1, marginBottom: 0, color: theme.textWarning }));
