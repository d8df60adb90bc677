import { Text, TouchableOpacity, View } from 'react-native';

/** On phones these are React Native's own views. */
export const LightView = View;
export const LightText = Text;
export const LightTouchable = TouchableOpacity;
