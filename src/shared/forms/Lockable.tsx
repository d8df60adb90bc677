import { type PropsWithChildren, useEffect } from 'react';
import { Keyboard, View } from 'react-native';
import { inertProps } from '@/platform/inertProps';

interface Props extends PropsWithChildren {
  isLocked: boolean;
}

/**
 * Locks the fields of a form while they are being sent, for fingers and for the keyboard: what the rider changes now
 * would be lost.
 */
export function Lockable({ isLocked, children }: Props) {
  useEffect(() => {
    // On phones, a locked field would go on taking text from the open keyboard.
    if (isLocked) Keyboard.dismiss();
  }, [isLocked]);
  return (
    <View {...inertProps(isLocked)} style={{ pointerEvents: isLocked ? 'none' : 'auto' }}>
      {children}
    </View>
  );
}
