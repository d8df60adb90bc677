import { StyleSheet, View } from 'react-native';
import { type DialogTheme, dialogFonts, dialogSizes } from '../dialogs/dialogTheme';
import { LightTouchable } from '../lightViews';
import { pressedBySpace } from '../spaceKey';
import { Text } from '../texts';

interface Choice {
  readonly text: string;
  /** For screen readers, if the text alone is not clear. */
  readonly label?: string;
  readonly isSelected?: boolean;
  readonly isDisabled?: boolean;
  readonly onSelect: () => void;
}

interface ChoicesProps {
  label: string;
  /** The number of columns. An undefined choice leaves its cell empty. */
  columns: number;
  choices: readonly (Choice | undefined)[];
  theme: DialogTheme;
}

/** A grid of radio buttons. */
export const Choices = ({ label, columns, choices, theme }: ChoicesProps) => (
  <View role="radiogroup" aria-label={label} style={styles.rows}>
    {choices.map((choice, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is identified by its position
      <View key={index} style={{ width: `${100 / columns}%` }}>
        {choice && <ChoiceButton {...choice} theme={theme} />}
      </View>
    ))}
  </View>
);

function ChoiceButton({
  text,
  label = text,
  isSelected = false,
  isDisabled,
  onSelect,
  theme,
}: Choice & Pick<ChoicesProps, 'theme'>) {
  return (
    <LightTouchable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onSelect}
      {...pressedBySpace(onSelect)}
      style={styles.target}
    >
      <View style={[styles.face, isSelected && { backgroundColor: theme.action }]}>
        <Text
          maxFontSizeMultiplier={1.25}
          style={[
            isSelected ? dialogFonts.bold : dialogFonts.regular,
            styles.text,
            { color: isSelected ? theme.surface : theme.text, opacity: isDisabled ? 0.35 : 1 },
          ]}
        >
          {text}
        </Text>
      </View>
    </LightTouchable>
  );
}

const FACE = 38;

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
  target: { height: dialogSizes.target, alignItems: 'center', justifyContent: 'center' },
  face: {
    minWidth: FACE,
    height: FACE,
    paddingHorizontal: 6,
    borderRadius: FACE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The font's glyphs are slightly above the centre of the line.
  text: { fontSize: 16, lineHeight: 20, paddingTop: 2, fontVariant: ['tabular-nums'] },
});
