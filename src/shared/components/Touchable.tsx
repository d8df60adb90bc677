import type { ComponentPropsWithRef } from 'react';
import { TouchableOpacity } from 'react-native';

/** Phones are told of an `accessibilityRole`, and not of a `role`. */
type TouchableProps = Omit<ComponentPropsWithRef<typeof TouchableOpacity>, 'role'>;

/** Something to press. It fades a little under the finger, wherever it stands. */
export const Touchable = (props: TouchableProps) => <TouchableOpacity activeOpacity={0.7} {...props} />;
