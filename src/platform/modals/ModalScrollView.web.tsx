import { ScrollView } from 'react-native';

/** Browsers scroll the focused input into view by themselves. */
export const ModalScrollView = ScrollView;
