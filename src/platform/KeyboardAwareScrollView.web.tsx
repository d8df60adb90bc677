import { ScrollView } from 'react-native';

/** A browser keeps the input that has the focus in sight by itself. */
export const KeyboardAwareScrollView = ScrollView;
