import {
  type ComponentType,
  createContext,
  createElement,
  type PropsWithChildren,
  type ReactNode,
  useContext,
} from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { useTextScale } from '@/platform/texts';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { Fonts } from '@/shared/theme/fonts';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';
import { BodyLight, Label } from '@/shared/typography';

/** How much room a control takes for itself: at its sides, and above and below. */
export interface FormControlSpace {
  container?: boolean;
  padding?: boolean;
}

/** The frame of every control in a form. */
export function FormControlWrap({ container, padding, children }: PropsWithChildren<FormControlSpace>) {
  return <View style={[container && styles.container, padding && styles.padding]}>{children}</View>;
}

interface InputLabelProps {
  children?: string;
  /** Makes the label a button that explains the field. */
  onShowHelp?: () => void;
  /** The larger label of a group. */
  header?: boolean;
  style?: StyleProp<TextStyle>;
}

/** The text above a control. Without a text there is nothing. */
export function InputLabel({ children, onShowHelp, header, style }: InputLabelProps) {
  const { textButtonSecondary } = useTheme();
  if (!children) return null;
  return (
    <ConditionallyWrap
      condition={onShowHelp !== undefined}
      Component={HelpButton}
      accessibilityRole="button"
      onPress={onShowHelp}
    >
      <Label textTransform="uppercase" style={[header && styles.header, style]}>
        {children}
      </Label>
      {onShowHelp && (
        <Icon
          name={IconNames.Info}
          size={24}
          color={textButtonSecondary}
          style={{ marginTop: header ? 0 : -3 }}
        />
      )}
    </ConditionallyWrap>
  );
}

const isAmongFields = createContext(false);

/**
 * The fields of a form, one below the other. Each has room for two lines below it: there its hint stands or what is
 * wrong with its value, and nothing moves when one takes the other's place.
 */
export const Fields = ({ children }: PropsWithChildren) => (
  <isAmongFields.Provider value={true}>
    <View>{children}</View>
  </isAmongFields.Provider>
);

/** What stands below a field. */
export function FieldMessage(message: SubInputProps) {
  const scale = useTextScale();
  const minHeight = useContext(isAmongFields) ? spacing(0.5) + 2 * MESSAGE_LINE * scale : undefined;
  return (
    <View style={{ minHeight }}>
      <SubInput {...message} />
    </View>
  );
}

interface SubInputProps {
  /** What is wrong with the value. Hides the subtext. */
  errorMessage?: string;
  subtext?: string;
  style?: StyleProp<TextStyle>;
  /** By which the control refers to its message. */
  id?: string;
}

/** The line below a control. */
export function SubInput({ errorMessage, subtext, style, id }: SubInputProps) {
  const { textWarning } = useTheme();
  if (errorMessage) {
    return (
      <Problem id={id} accessible role="alert" accessibilityLiveRegion="polite">
        <Icon name={IconNames.Warning} size={24} color={textWarning} style={styles.warning} />
        <ProblemText>{errorMessage}</ProblemText>
      </Problem>
    );
  }
  return subtext ? (
    <Subtext id={id} style={style}>
      {subtext}
    </Subtext>
  ) : null;
}

/** Why the field takes no more letters. Of what was pasted, the end may be missing. */
export const fullMessage = (text = '', max: number): string | undefined =>
  text.length >= max ? I18n.t('client.components.formInput.longest', { max }) : undefined;

type ConditionallyWrapProps<Inputs> = Inputs & {
  condition: boolean;
  Component: ComponentType<Inputs>;
  children: ReactNode;
};

/** Puts the children into the component, which gets the other inputs, or leaves them alone. */
export function ConditionallyWrap<Inputs>({
  condition,
  Component,
  ...inputs
}: ConditionallyWrapProps<Inputs>) {
  return condition ? createElement(Component as ComponentType<object>, inputs) : inputs.children;
}

/** What the text in every text input looks like. */
export const getBaseTextInputFontStyles = (theme: ThemeConfig) => ({
  color: theme.textDefault,
  fontFamily: Fonts.OVERPASS_REGULAR,
  // Below 16 an iPhone's browser enlarges the page when the field gets the focus.
  fontSize: 16,
});

// As high as a thumb needs it, without taking more room than its text.
const HelpButton = styled(Touchable)({
  flexDirection: 'row',
  alignSelf: 'flex-start',
  gap: spacing(0.5),
  paddingVertical: 10,
  marginVertical: -10,
});

const Problem = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  marginTop: spacing(0.5),
});

const MESSAGE_LINE = 16;
const Message = styled(BodyLight)({
  flexShrink: 1,
  fontSize: 14,
  lineHeight: MESSAGE_LINE,
  marginBottom: 0,
});
const ProblemText = styled(Message)((theme) => ({ color: theme.textWarning }));
const Subtext = styled(Message)((theme) => ({ marginTop: spacing(0.5), color: theme.textHint }));

const styles = StyleSheet.create({
  container: { paddingHorizontal: spacing(2) },
  padding: { paddingVertical: spacing(2) },
  header: { fontSize: 20, lineHeight: 24 },
  // The drawing has a margin of its own. It makes the line no higher than a hint's.
  warning: { marginLeft: -4, marginVertical: -4 },
});
