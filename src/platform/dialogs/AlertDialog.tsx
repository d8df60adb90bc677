/*
 * Shows an alert as a centred card and hands the rider's answer to the chosen button. Opening one
 * puts the element in the dialog queue with an `answer` callback, and the card appears once it is
 * first in the queue. Button presses, dismissals and cancellation from outside all end in that
 * callback, which closes the dialog before the button's own handler runs. The card itself holds no
 * state: it derives the order, emphasis and initial focus of its buttons from the options.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../texts';
import { type AlertButton, type AlertOptions, dismissButton, isQuestion } from './alertOptions';
import { DialogButton } from './DialogButton';
import { DialogFrame } from './DialogFrame';
import { useDialogContext } from './dialogContext';
import { openDialog } from './dialogQueue';
import { dialogFonts, dialogSizes } from './dialogTheme';

interface AlertDialogProps extends AlertOptions {
  /** Called once, without a button when the rider dismissed the alert. */
  onAnswer: (button?: AlertButton) => void;
}

export function openAlertDialog(options: AlertOptions): void {
  // `close` is assigned further down. That works because an answer comes from a press or a
  // cancellation, after `openDialog` has returned.
  const answer = (button?: AlertButton) => {
    close();
    button?.onPress?.();
  };
  // A notice gets no cancel function, so `cancelDialogs` leaves it open. A cancelled question runs
  // the handler of its cancel button or of its single button; with two ordinary buttons it closes
  // and no handler runs.
  const close = openDialog(
    <AlertDialog {...options} onAnswer={answer} />,
    isQuestion(options) ? () => answer(dismissButton(options.buttons)) : undefined,
  );
}

function AlertDialog({ title, message, buttons, cancelable, onAnswer }: AlertDialogProps) {
  const { theme, texts } = useDialogContext();
  const initialFocus = useRef<View>(null);

  // An empty list counts like a missing one, so there is at least one button to leave the alert
  // with.
  const choices: readonly AlertButton[] = buttons?.length ? buttons : [{ text: texts.ok }];
  // The cancel button is preferred only if no other harmless one exists: Save, Discard, Cancel
  // prefers Save, but Discard, Cancel prefers Cancel.
  const cancel = choices.find((button) => button.style === 'cancel');
  // Enter must not delete anything.
  const preferred =
    choices.find((button) => button !== cancel && button.style !== 'destructive') ?? cancel ?? choices[0];
  // Exactly two texts of at most 15 characters share a row. One text of 16 characters puts both
  // buttons in a column.
  const isSideBySide = choices.length === 2 && choices.every((button) => button.text.length < 16);
  // Cancel is on the left of a pair, and otherwise last in the list.
  const others = choices.filter((button) => button !== cancel);
  // Discard, Cancel becomes Cancel, Discard in a row, but keeps its order in a column.
  const ordered = cancel ? (isSideBySide ? [cancel, ...others] : [...others, cancel]) : others;

  // Looks at `choices` rather than `buttons`, so the default OK button also counts as an answer.
  // Save and Discard without a cancel button give none: the alert then stays open unless it is
  // `cancelable`.
  function dismiss() {
    const answer = dismissButton(choices);
    if (answer || cancelable) onAnswer(answer);
  }

  return (
    <DialogFrame
      label={title || message || ''}
      shape="card"
      onClose={dismiss}
      onPressOutside={cancelable ? dismiss : undefined}
      initialFocus={initialFocus}
    >
      <View style={[styles.card, { backgroundColor: theme.surface }]}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
          {title ? (
            <Text role="heading" style={[styles.title, { color: theme.text }]}>
              {title}
            </Text>
          ) : null}
          {message ? <Text style={[styles.message, { color: theme.subtleText }]}>{message}</Text> : null}
        </ScrollView>
        <View style={isSideBySide && styles.row}>
          {ordered.map((button, index) => (
            <DialogButton
              key={button.text}
              ref={button === preferred ? initialFocus : undefined}
              text={button.text}
              destructive={button.style === 'destructive'}
              isPreferred={button === preferred}
              onPress={() => onAnswer(button)}
              style={[
                styles.button,
                { borderColor: theme.hairline },
                isSideBySide && styles.half,
                isSideBySide && index > 0 && styles.right,
              ]}
            />
          ))}
        </View>
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 300,
    maxHeight: '100%',
    borderRadius: dialogSizes.radius,
    overflow: 'hidden',
  },
  scroll: { flexGrow: 0 },
  texts: { gap: 6, padding: dialogSizes.padding },
  title: { ...dialogFonts.bold, fontSize: 17, lineHeight: 22, textAlign: 'center' },
  message: { ...dialogFonts.regular, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  row: { flexDirection: 'row' },
  button: { borderTopWidth: StyleSheet.hairlineWidth },
  half: { flex: 1 },
  right: { borderLeftWidth: StyleSheet.hairlineWidth },
});
