import type { ComponentPropsWithRef, ComponentType } from 'react';
import type { TouchableOpacity } from 'react-native';
import { LightTouchable } from '@/platform/lightViews';

/** React Native reads `accessibilityRole` here and ignores `role`. */
type TouchableProps = Omit<ComponentPropsWithRef<typeof TouchableOpacity>, 'role'>;

/** A pressable element that fades while it is pressed. */
export const Touchable: ComponentType<TouchableProps> = LightTouchable;
