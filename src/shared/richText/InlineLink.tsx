import type { ComponentProps } from 'react';
import { openedByReturn } from '@/platform/returnKey';
import { Text } from '@/platform/texts';

type InlineLinkProps = Omit<ComponentProps<typeof Text>, 'onPress'> & { onPress: () => void };

/** A pressable part of a text. It inherits the typeface and the size. */
export const InlineLink = ({ onPress, ...text }: InlineLinkProps) => (
  <Text accessibilityRole="link" onPress={onPress} {...openedByReturn(onPress)} {...text} />
);
