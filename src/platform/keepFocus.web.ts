import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/** React Native does not know the mouse; its form for browsers passes this on. */
export const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() } as ViewProps;
