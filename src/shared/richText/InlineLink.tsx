import type { ComponentProps } from 'react';
import { openedByReturn } from '@/platform/returnKey';
import { Text } from '@/platform/texts';

type InlineLinkProps = Omit<ComponentProps<typeof Text>, 'onPress'> & { onPress: () => void };

/** A part of a text that can be pressed. It takes typeface and size from the text around it. */
export const InlineLink = ({ onPress, ...text }: InlineLinkProps) => (
  <Text accessibilityRole="link" onPress={onPress} {...openedByReturn(onPress)} {...text} />
);
