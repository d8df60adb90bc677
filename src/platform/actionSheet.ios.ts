import { ActionSheetIOS } from 'react-native';
import type * as ActionSheets from './actionSheet';
import { trackDialog } from './dialogs/pendingDialogs';

export const showActionSheet: typeof ActionSheets.showActionSheet = ({
  title,
  message,
  options,
  cancelText,
}) => {
  return new Promise((resolve) => {
    const answer = (index: number | null) => {
      untrack();
      resolve(index);
    };
    const untrack = trackDialog(() => {
      ActionSheetIOS.dismissActionSheet();
      answer(null);
    });
    ActionSheetIOS.showActionSheetWithOptions(
      {
        title,
        message,
        options: [...options.map((option) => option.text), cancelText],
        cancelButtonIndex: options.length,
        destructiveButtonIndex: options.flatMap((option, index) => (option.destructive ? index : [])),
      },
      (index) => answer(index < options.length ? index : null),
    );
  });
};
