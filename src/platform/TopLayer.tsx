import { View, type ViewProps } from 'react-native';

/**
 * Whether a `TopLayer` is above the whole application wherever it is rendered. It can then follow what it belongs to, for
 * the Tab key and for screen readers.
 */
export const hasTopLayer: boolean = false;

/** A view that is positioned within the window. */
export const TopLayer = (view: ViewProps) => <View {...view} />;
