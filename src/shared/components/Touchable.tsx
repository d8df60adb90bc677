import type { ComponentPropsWithRef } from 'react';
import type { TouchableOpacity } from 'react-native';
import { LightTouchable } from '@/platform/lightViews';

/** React Native reads `accessibilityRole` here and ignores `role`. */
type TouchableProps = Omit<ComponentPropsWithRef<typeof TouchableOpacity>, 'role'>;

/** A pressable element that fades a little while it is pressed. */
export const Touchable = (props: TouchableProps) => <LightTouchable activeOpacity={0.7} {...props} />;
