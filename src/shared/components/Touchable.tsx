import type { ComponentPropsWithRef } from 'react';
import type { TouchableOpacity } from 'react-native';
import { LightTouchable } from '@/platform/lightViews';

/** Phones are told of an `accessibilityRole`, and not of a `role`. */
type TouchableProps = Omit<ComponentPropsWithRef<typeof TouchableOpacity>, 'role'>;

/** Something to press. It fades a little under the finger, wherever it stands. */
export const Touchable = (props: TouchableProps) => <LightTouchable activeOpacity={0.7} {...props} />;
