import { type ReactNode, type Ref, useEffect, useEffectEvent, useId, useState } from 'react';
import { Animated, StyleSheet, type TextInputProps, type TextStyle, View } from 'react-native';
import { textLimits } from '@/model/textLimits';
import { spring } from '@/platform/motion';
import { TextInput, useTextScale } from '@/platform/texts';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';
import {
  type FormControlSpace,
  FormControlWrap,
  getBaseTextInputFontStyles,
  InputLabel,
  maxLengthMessage,
  SubInput,
} from './formControls';
import { type LengthBounds, ValidatorBuilder, type ValidatorKind } from './validators';

export interface InputProps extends TextInputProps, FormControlSpace {
  /** The text field itself, to move the focus to. */
  ref?: Ref<TextInput>;
  label?: string;
  subtext?: string;
  /** The rule for the value. Its message is shown once the rider has left the field. */
  validator?: ValidatorKind | null;
  validatorParams?: LengthBounds;
  /** Called when the field is first shown, and whenever the value becomes valid or invalid. */
  onValidityChange?: (isValid: boolean) => void;
  /** Shown immediately, instead of the validator's message and of the subtext. */
  errorMessage?: string;
  /** A `multiline` field grows with its text from `numberOfLines` up to this many lines. */
  maxLines?: number;
  /** Shown at the field's right end. */
  Icon?: ReactNode;
  onShowHelp?: () => void;
  /** Shows the label, or the placeholder, inside the empty field, and above the value once there is one. */
  floatingLabel?: boolean;
  /** Hides the line below the value. */
  naked?: boolean;
  /** Turns the field into a button. Riders can't type in it then. */
  onOpen?: () => void;
}

/** A line or more of text in a form. */
export function Input({
  label,
  subtext,
  validator: kind,
  validatorParams,
  onValidityChange,
  errorMessage,
  Icon,
  onShowHelp,
  floatingLabel,
  naked,
  onOpen,
  maxLines = 8,
  padding,
  container,
  style,
  ...input
}: InputProps) {
  const theme = useTheme();
  const scale = useTextScale();
  const messageId = useId();
  const [isFocused, setFocused] = useState(input.autoFocus ?? false);
  const [isTouched, setTouched] = useState(false);

  const maxLength = input.maxLength ?? textLimits[input.multiline ? 'text' : 'line'];
  const validator = kind && new ValidatorBuilder().build(kind, validatorParams);
  const isValid = validator ? validator.validate(input.value) : true;
  const reportValidity = useEffectEvent((value: boolean) => onValidityChange?.(value));
  useEffect(() => {
    reportValidity(isValid);
  }, [isValid]);

  const shownError =
    errorMessage ||
    (isTouched && !isValid && validator?.getMessage()) ||
    (isFocused ? maxLengthMessage(input.value, maxLength) : undefined);
  const name = label || input.placeholder;
  const floatingText = floatingLabel ? name : undefined;
  const lines = input.numberOfLines ?? 1;
  const floatingLabelHeight = floatingText ? FLOATING_LABEL_HEIGHT : 0;
  const heightOf = (count: number) => 2 * INPUT_PADDING + scale * (count * LINE_HEIGHT + floatingLabelHeight);

  return (
    <FormControlWrap padding={padding} container={container}>
      {!floatingText && <InputLabel onShowHelp={onShowHelp}>{label}</InputLabel>}
      <Field isNaked={naked} isInvalid={isTouched && !isValid}>
        <TextInput
          accessibilityLabel={name}
          placeholderTextColor={theme.textButtonSecondary}
          underlineColorAndroid="transparent"
          {...input}
          maxLength={maxLength}
          {...describedBy(messageId, shownError)}
          {...(onOpen && behindButton)}
          // Android would fix the height at this number of lines.
          numberOfLines={input.multiline ? undefined : input.numberOfLines}
          placeholder={floatingText ? undefined : input.placeholder}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            setTouched(true);
            input.onBlur?.(event);
          }}
          style={[
            getBaseTextInputFontStyles(theme),
            style,
            styles.input,
            {
              minHeight: heightOf(lines),
              paddingTop: INPUT_PADDING + scale * floatingLabelHeight,
              textAlignVertical: lines > 1 ? 'top' : 'center',
            },
            input.multiline && [growsWithText, { maxHeight: heightOf(Math.max(lines, maxLines)) }],
            input.editable === false && styles.disabled,
          ]}
        />
        {floatingText && <FloatingLabel text={floatingText} isFloating={isFocused || Boolean(input.value)} />}
        {Icon && (
          <IconContainer style={{ minHeight: 2 * INPUT_PADDING + scale * LINE_HEIGHT }}>{Icon}</IconContainer>
        )}
        {onOpen && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={[name, input.value].filter(Boolean).join(', ')}
            disabled={input.editable === false}
            onPress={onOpen}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Field>
      <SubInput id={messageId} errorMessage={shownError} subtext={subtext} />
    </FormControlWrap>
  );
}

/** For e-mail addresses, user names, passwords and the like: without correction and automatic capitals. */
export function FormatFreeInput(props: InputProps) {
  return <Input autoCapitalize="none" autoCorrect={false} spellCheck={false} {...props} />;
}

/**
 * Links the field to its message for screen readers. These attributes work only in browsers, and React Native's types
 * lack them.
 */
const describedBy = (messageId: string, error: string | undefined) => ({
  'aria-describedby': messageId,
  'aria-invalid': error !== undefined,
});

/** Makes multi-line fields grow with their text in browsers. Phones do so by themselves. */
const growsWithText = { fieldSizing: 'content' } as TextStyle;

/** Hides the field from screen readers and the keyboard: they use the button that covers it. */
const behindButton = {
  readOnly: true,
  'aria-hidden': true,
  accessible: false,
  importantForAccessibility: 'no',
  tabIndex: -1,
} as const;

function FloatingLabel({ text, isFloating }: { text: string; isFloating: boolean }) {
  const textScale = useTextScale();
  const [position] = useState(() => new Animated.Value(isFloating ? 1 : 0));
  useEffect(
    () => spring(position, isFloating ? 1 : 0, { stiffness: 120, mass: 0.5 }),
    [position, isFloating],
  );

  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [0, -26 * textScale] });
  const scale = position.interpolate({ inputRange: [0, 1], outputRange: [1, 0.9] });
  return (
    <Animated.View
      // The field already has this label for screen readers.
      aria-hidden
      style={[styles.floating, { transform: [{ translateY }, { scale }] }]}
    >
      <FloatingText numberOfLines={1}>{text}</FloatingText>
    </Animated.View>
  );
}

// A line with its padding is high enough for a thumb.
const LINE_HEIGHT = 20;
const INPUT_PADDING = 12;
/** The space for the floating label above the value. */
const FLOATING_LABEL_HEIGHT = 12;

interface FieldState {
  isNaked?: boolean;
  isInvalid: boolean;
}

const Field = styled(View)<FieldState>((theme, { isNaked, isInvalid }) => {
  const lineColor = isNaked ? colors.transparent : theme.textLowContrast;
  return {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderBottomWidth: theme.borderWidth,
    borderColor: isInvalid ? theme.textWarning : lineColor,
  };
});

/** Vertically centred on the value's line. */
const IconContainer = styled(View)({ flexDirection: 'row', alignItems: 'center' });

const FloatingText = styled(Body)((theme) => ({
  lineHeight: LINE_HEIGHT,
  marginBottom: 0,
  color: theme.textButtonSecondary,
}));

const styles = StyleSheet.create({
  input: {
    flex: 1,
    // By default, browsers don't shrink a field below some twenty letters.
    minWidth: 0,
    paddingHorizontal: 0,
    paddingBottom: INPUT_PADDING,
    includeFontPadding: false,
    // The cursor shows the focus. Browsers ignore the width unless the style is set as well.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  disabled: { opacity: 0.5 },
  floating: {
    position: 'absolute',
    bottom: INPUT_PADDING,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    transformOrigin: 'left',
  },
});
