import { KeyboardAvoidingView as AvoidingView } from 'react-native';

/** Browsers make room for the keyboard by themselves. */
export const KeyboardAvoidingView = AvoidingView;
