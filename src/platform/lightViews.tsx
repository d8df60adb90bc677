import { Text, TouchableOpacity, View } from 'react-native';

/** Phones have no lighter ones than their own. */
export const LightView = View;
export const LightText = Text;
export const LightTouchable = TouchableOpacity;
