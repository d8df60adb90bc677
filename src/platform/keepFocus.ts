import type { ViewProps } from 'react-native';

/**
 * Props for controls that belong to a text field, such as its suggestions: touching them doesn't blur the
 * field. Phones need none.
 */
export const keepFocus: ViewProps = {};
