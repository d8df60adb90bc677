import { Pressable, StyleSheet, Switch, type SwitchProps, View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { type FormControlSpace, FormControlWrap, InputLabel, SubInput } from './formControls';

interface ToggleInputProps extends Omit<SwitchProps, 'onValueChange'>, FormControlSpace {
  label: string;
  subtext?: string;
  /** The larger label of a group that the switch rules over. */
  header?: boolean;
  onShowHelp?: () => void;
  onValueChange: (value: boolean) => void;
}

/** Something that is on or off, with its name beside it. */
export function ToggleInput(props: ToggleInputProps) {
  const { label, subtext, header, onShowHelp, padding, container, ...toggle } = props;
  const theme = useTheme();
  return (
    <FormControlWrap padding={padding} container={container}>
      <View style={styles.row}>
        <Pressable
          // The switch alone is a small thing to hit. A screen reader finds only that.
          accessible={false}
          tabIndex={-1}
          disabled={toggle.disabled}
          onPress={() => toggle.onValueChange(!toggle.value)}
          style={styles.text}
        >
          <InputLabel header={header} onShowHelp={onShowHelp} style={styles.label}>
            {label}
          </InputLabel>
          <SubInput subtext={subtext} />
        </Pressable>
        <View style={[styles.switch, toggle.disabled && styles.disabled]}>
          <Switch
            accessibilityLabel={label}
            trackColor={{ false: theme.buttonFaint, true: theme.buttonPrimary }}
            thumbColor={colors.gray1}
            {...thumbInBrowsers}
            {...toggle}
          />
        </View>
      </View>
    </FormControlWrap>
  );
}

/** React Native does not know this input: there a thumb has one colour. */
const thumbInBrowsers = { activeThumbColor: colors.gray1 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, minHeight: 44, justifyContent: 'center' },
  label: { marginBottom: 0 },
  switch: { width: 70, alignItems: 'flex-end' },
  disabled: { opacity: 0.5 },
});
