import { ActionSheetIOS } from 'react-native';
import type * as ActionSheets from './actionSheet';

export const showActionSheet: typeof ActionSheets.showActionSheet = ({
  title,
  message,
  options,
  cancelText,
}) => {
  return new Promise((resolve) => {
    ActionSheetIOS.showActionSheetWithOptions(
      {
        title,
        message,
        options: [...options.map((option) => option.text), cancelText],
        cancelButtonIndex: options.length,
        destructiveButtonIndex: options.flatMap((option, index) => (option.destructive ? index : [])),
      },
      (index) => resolve(index < options.length ? index : null),
    );
  });
};
