/*
 * Shows a list of options as a sheet, with a separate cancel button below. `openSheetDialog`
 * queues it and turns the answer into a promise, while `SheetDialog` can also be rendered inside
 * another dialog, as the share dialog does. It reports a choice by its index and leaves closing to
 * whoever handles `onAnswer`.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../texts';
import { DialogButton } from './DialogButton';
import { DialogFrame } from './DialogFrame';
import { useDialogContext } from './dialogContext';
import { openDialog } from './dialogQueue';
import { dialogFonts, dialogSizes } from './dialogTheme';

interface Sheet {
  title?: string;
  message?: string;
  /**
   * The texts serve as React keys, so they must differ within a sheet.
   */
  options: readonly { text: string; destructive?: boolean }[];
  cancelText: string;
}

interface SheetDialogProps extends Sheet {
  /** Called with the chosen option's index, or with null. */
  onAnswer: (index: number | null) => void;
}

/**
 * Gives the index in `options`, so 0 is a valid choice: compare the result with null rather than
 * testing whether it is truthy. The cancel button, a dismissal and `cancelDialogs` all give null.
 */
export function openSheetDialog(sheet: Sheet): Promise<number | null> {
  return new Promise((resolve) => {
    const answer = (index: number | null) => {
      // Leaves the queue before the promise resolves, so the caller continues when the next dialog
      // already has its turn.
      close();
      resolve(index);
    };
    const close = openDialog(<SheetDialog {...sheet} onAnswer={answer} />, () => answer(null));
  });
}

/** A list of choices that slides up from the bottom. */
export function SheetDialog({ title, message, options, cancelText, onAnswer }: SheetDialogProps) {
  const { theme } = useDialogContext();
  // The first option gets the initial focus, although the cancel button is the one in bold.
  const first = useRef<View>(null);
  // Shared by the list and the cancel button's card. Only the list may shrink, so a long one
  // scrolls and the cancel button stays in view.
  const card = [styles.card, { backgroundColor: theme.surface }];

  // Without a title and message, the label is made of the options, such as "Share, Report". The
  // first row then has no line above it either.
  return (
    <DialogFrame
      label={title || message || options.map(({ text }) => text).join(', ')}
      shape="sheet"
      onClose={() => onAnswer(null)}
      onPressOutside={() => onAnswer(null)}
      initialFocus={first}
    >
      <ScrollView style={[card, styles.list]}>
        {title || message ? (
          <View style={styles.texts}>
            {title ? (
              <Text role="heading" style={[styles.title, { color: theme.text }]}>
                {title}
              </Text>
            ) : null}
            {message ? <Text style={[styles.message, { color: theme.subtleText }]}>{message}</Text> : null}
          </View>
        ) : null}
        {options.map((option, index) => (
          <DialogButton
            key={option.text}
            ref={index === 0 ? first : undefined}
            text={option.text}
            destructive={option.destructive}
            onPress={() => onAnswer(index)}
            style={[
              styles.row,
              (index > 0 || title || message) && { borderTopWidth: StyleSheet.hairlineWidth },
              { borderColor: theme.hairline },
            ]}
          />
        ))}
      </ScrollView>
      <View style={card}>
        <DialogButton text={cancelText} isPreferred onPress={() => onAnswer(null)} style={styles.row} />
      </View>
    </DialogFrame>
  );
}

/**
 * `row` replaces the smaller minimum height that `DialogButton` sets by itself.
 */
const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: dialogSizes.radius, overflow: 'hidden' },
  list: { flexGrow: 0, flexShrink: 1, marginBottom: dialogSizes.gap },
  texts: { gap: 4, paddingHorizontal: dialogSizes.padding, paddingVertical: 14 },
  title: { ...dialogFonts.bold, fontSize: 15, lineHeight: 20, textAlign: 'center' },
  message: { ...dialogFonts.regular, fontSize: 13, lineHeight: 18, textAlign: 'center' },
  row: { minHeight: dialogSizes.row },
});
