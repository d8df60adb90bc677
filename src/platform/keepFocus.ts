import type { ViewProps } from 'react-native';

/**
 * For what belongs to a text field, such as its suggestions: touching it leaves the focus where it is. On phones it does
 * so by itself.
 */
export const keepFocus: ViewProps = {};
