import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/** React Native's types have no mouse events, but React Native for Web passes them on. */
export const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() } as ViewProps;
