import { Pressable, StyleSheet, Switch, type SwitchProps, View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { type FormControlSpace, FormControlWrap, InputLabel, SubInput } from './formControls';

interface ToggleInputProps extends Omit<SwitchProps, 'onValueChange'>, FormControlSpace {
  label: string;
  subtext?: string;
  /** Uses the larger label of a group that the switch controls. */
  header?: boolean;
  onShowHelp?: () => void;
  onValueChange: (value: boolean) => void;
}

/** A switch with its label. */
export function ToggleInput(props: ToggleInputProps) {
  const { label, subtext, header, onShowHelp, padding, container, ...toggle } = props;
  const theme = useTheme();
  return (
    <FormControlWrap padding={padding} container={container}>
      <View style={styles.row}>
        <Pressable
          // The whole row can be pressed, because the switch is small. Screen readers see only the switch.
          accessible={false}
          tabIndex={-1}
          disabled={toggle.disabled}
          onPress={() => toggle.onValueChange(!toggle.value)}
          style={({ pressed }) => [styles.text, pressed && styles.pressed]}
        >
          <InputLabel header={header} onShowHelp={onShowHelp} style={styles.label}>
            {label}
          </InputLabel>
          <SubInput subtext={subtext} />
        </Pressable>
        <View style={[styles.switch, toggle.disabled && styles.disabled]}>
          <Switch
            accessibilityLabel={label}
            trackColor={{ false: theme.border, true: theme.buttonPrimary }}
            thumbColor={colors.gray1}
            style={styles.atEnd}
            {...thumbInBrowsers}
            {...toggle}
          />
        </View>
      </View>
    </FormControlWrap>
  );
}

/** Only react-native-web has this prop, so it is missing in React Native's types. */
const thumbInBrowsers = { activeThumbColor: colors.gray1 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  label: { marginBottom: 0 },
  switch: { width: 70 },
  // On the switch itself, since React Native aligns it to the start on iOS.
  atEnd: { alignSelf: 'flex-end' },
  disabled: { opacity: 0.5 },
});
