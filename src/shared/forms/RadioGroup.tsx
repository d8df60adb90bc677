/*
 * Draws a list of options as rows, each of them a single radio for touch, the space key and screen
 * readers. A press reports the row's value through `onChange`; the mark moves only when the caller
 * passes that value back as `selected`. `RadioButton` draws the mark in a row and, given its own
 * `onPress`, is a radio that can stand alone.
 */
import { StyleSheet, View } from 'react-native';
import { pressedBySpace } from '@/platform/spaceKey';
import { RowTransparent } from '@/shared/components/layout';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { type FormControlSpace, FormControlWrap, InputLabel, SubInput } from './formControls';

interface RadioItem<Value extends string = string> {
  /**
   * Serves as the React key and is compared with `selected`, so it must be unique within the
   * group.
   */
  value: Value;
  label: string;
  subtext?: string;
}

interface RadioGroupProps<Value extends string> extends FormControlSpace {
  items: readonly RadioItem<Value>[];
  /**
   * When left out, or equal to no item's value, no row is marked.
   */
  selected?: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
  label?: string;
  subtext?: string;
  onShowHelp?: () => void;
}

/** Selects one of a few options, all of them visible. */
export function RadioGroup<Value extends string>(props: RadioGroupProps<Value>) {
  // Each row uses `disabled` twice: on the `Touchable` for presses, and again inside the callback
  // for the space key, which is passed separately.
  const { items, selected, onChange, disabled, label, subtext, onShowHelp, ...space } = props;
  return (
    <FormControlWrap {...space}>
      <InputLabel header onShowHelp={onShowHelp} style={styles.label}>
        {label}
      </InputLabel>
      <SubInput subtext={subtext} />
      <View role="radiogroup" aria-label={label}>
        {items.map((item) => (
          <Touchable
            key={item.value}
            accessibilityRole="radio"
            accessibilityLabel={item.label}
            aria-checked={item.value === selected}
            disabled={disabled}
            onPress={() => onChange(item.value)}
            {...pressedBySpace(() => !disabled && onChange(item.value))}
          >
            <Row>
              <View style={styles.text}>
                <InputLabel style={styles.label}>{item.label}</InputLabel>
                <SubInput subtext={item.subtext} />
              </View>
              <RadioButton active={item.value === selected} disabled={disabled} />
            </Row>
          </Touchable>
        ))}
      </View>
    </FormControlWrap>
  );
}

interface RadioButtonProps {
  active: boolean;
  /** Without it, this is only the mark inside another pressable element. */
  onPress?: () => void;
  disabled?: boolean;
}

export function RadioButton({ active, onPress, disabled }: RadioButtonProps) {
  const theme = useTheme();
  const color = active ? theme.buttonSecondary : theme.textLowContrast;
  const mark = (
    <View style={[styles.ring, { borderColor: color }, disabled && styles.disabled]}>
      {active && <View style={[styles.dot, { backgroundColor: color }]} />}
    </View>
  );
  // A group's row passes no `onPress`, so the row stays the only radio. A disabled button is
  // reduced to its mark as well, which leaves nothing to press.
  if (!onPress || disabled) return mark;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={onPress}
      {...pressedBySpace(onPress)}
      style={styles.touchArea}
    >
      {mark}
    </Touchable>
  );
}

const Row = styled(RowTransparent)((theme) => ({
  alignItems: 'center',
  gap: spacing(2),
  paddingVertical: spacing(2),
  borderBottomWidth: theme.borderWidth,
  borderColor: theme.textLowContrast,
}));

/**
 * The ring's border lies within its 24 points, which leaves 3 on each side of the dot: (24 - 2 -
 * 16) / 2. The touch area measures 24 + 2 * 10 = 44 points.
 */
const styles = StyleSheet.create({
  label: { marginBottom: 0 },
  text: { flex: 1 },
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
  },
  dot: { width: 16, height: 16, borderRadius: 8 },
  disabled: { opacity: 0.5 },
  // Enlarges the touch area without changing the layout.
  touchArea: { padding: 10, margin: -10 },
});
