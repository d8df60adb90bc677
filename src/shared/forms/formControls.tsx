import { type ComponentType, createElement, type PropsWithChildren, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { useAnnouncement } from '@/shared/announce';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { Fonts } from '@/shared/theme/fonts';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';
import { BodyLight, Label } from '@/shared/typography';

/** The space around a control: at its sides, and above and below. */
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
  /** Turns the label into a button that explains the field. */
  onShowHelp?: () => void;
  /** Uses the larger label of a group. */
  header?: boolean;
  style?: StyleProp<TextStyle>;
}

/** The label above a control. Renders nothing without a text. */
export function InputLabel({ children, onShowHelp, header, style }: InputLabelProps) {
  const { textLowContrast } = useTheme();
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
          color={textLowContrast}
          style={{ marginTop: header ? 0 : -3 }}
        />
      )}
    </ConditionallyWrap>
  );
}

/** The fields of a form, one below the other. */
export const Fields = styled(View)({ gap: spacing(3) });

interface SubInputProps {
  /** The error. Replaces the subtext. */
  errorMessage?: string;
  subtext?: string;
  style?: StyleProp<TextStyle>;
  /** The id by which the control refers to this text. */
  id?: string;
}

/** The line below a control. */
export function SubInput({ errorMessage, subtext, style, id }: SubInputProps) {
  if (errorMessage) return <ErrorMessage id={id} text={errorMessage} />;
  return subtext ? (
    <Subtext id={id} style={style}>
      {subtext}
    </Subtext>
  ) : null;
}

function ErrorMessage({ id, text }: { id?: string; text: string }) {
  const { textWarning } = useTheme();
  return (
    <ErrorRow id={id} accessible {...useAnnouncement(text)}>
      <Icon name={IconNames.Warning} size={28} color={textWarning} style={styles.warning} />
      <ErrorText>{text}</ErrorText>
    </ErrorRow>
  );
}

/** Tells the rider that the maximum length is reached. Pasted text may have been cut. */
export const maxLengthMessage = (text = '', max: number): string | undefined =>
  text.length >= max ? I18n.t('client.components.formInput.longest', { max }) : undefined;

type ConditionallyWrapProps<Props> = Props & {
  condition: boolean;
  Component: ComponentType<Props>;
  children: ReactNode;
};

/** Wraps the children in the component, which gets all other props, if the condition holds. */
export function ConditionallyWrap<Props>({ condition, Component, ...props }: ConditionallyWrapProps<Props>) {
  return condition ? createElement(Component as ComponentType<object>, props) : props.children;
}

/** The font style of all text inputs. */
export const getBaseTextInputFontStyles = (theme: ThemeConfig) => ({
  color: theme.textDefault,
  fontFamily: Fonts.OVERPASS_REGULAR,
  // Safari on iPhones zooms into the page when a field with smaller text gets the focus.
  fontSize: 16,
});

/** The text of an input that grows with it. One line is already high enough for a thumb. */
export const getGrowingTextInputStyles = (theme: ThemeConfig) =>
  ({
    ...getBaseTextInputFontStyles(theme),
    lineHeight: 20,
    paddingVertical: spacing(1.5),
    paddingHorizontal: 0,
    textAlignVertical: 'top',
  }) as const;

// Enlarges the touch area without changing the layout.
const HelpButton = styled(Touchable)({
  flexDirection: 'row',
  alignSelf: 'flex-start',
  gap: spacing(0.5),
  paddingVertical: 10,
  marginVertical: -10,
});

const ErrorRow = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  marginTop: spacing(0.5),
});

const Message = styled(BodyLight)({
  flexShrink: 1,
  fontSize: 14,
  lineHeight: 18,
  marginBottom: 0,
});
const ErrorText = styled(Message)((theme) => ({ color: theme.textWarning }));
const Subtext = styled(Message)((theme) => ({ marginTop: spacing(0.5), color: theme.textHint }));

const styles = StyleSheet.create({
  container: { paddingHorizontal: spacing(2) },
  padding: { paddingVertical: spacing(2) },
  header: { fontSize: 20, lineHeight: 24 },
  // Compensates the icon's own margin, so that the line is as high as one with a hint.
  warning: { marginLeft: -4, marginVertical: -5 },
});
