/*
 * Puts space above a `Place` and a line below it, which the last row of a list goes without; all
 * props except `isLast` go on to `Place`.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { Line } from '@/shared/components/lines';
import { Place } from '@/shared/places/Place';
import { spacing } from '@/shared/theme/sizes';

interface Props extends ComponentProps<typeof Place> {
  isLast: boolean;
}

/** A place or a hashtag in its list. */
export const SimpleRow = ({ isLast, ...place }: Props) => (
  <View style={{ paddingTop: spacing(2) }}>
    <Place {...place} />
    {!isLast && <Line style={{ marginHorizontal: spacing(2) }} />}
  </View>
);
