import type { StyleProp, TextStyle } from 'react-native';
import type { RidingStyle } from '@/model/records';
import { BodySmall } from '@/shared/typography';
import { useAvailableRidingStyles } from './useAvailableRidingStyles';
import { useTranslatedRidingStyle } from './useTranslatedRidingStyle';

interface RidingStylesDisplayProps {
  /** Records, or ids of those that there are to choose from. */
  styles?: readonly (RidingStyle | string | null)[] | null;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** Riding styles by their names. */
export function RidingStylesDisplay({ styles, numberOfLines, style }: RidingStylesDisplayProps) {
  const available = useAvailableRidingStyles();
  const translate = useTranslatedRidingStyle();
  const names = (styles ?? [])
    .map((style) => (typeof style === 'string' ? available.find(({ _id }) => _id === style) : style))
    .flatMap((style) => (style?.style ? translate(style).style : []));
  if (names.length === 0) return null;
  return (
    <BodySmall numberOfLines={numberOfLines} mb={0} style={style}>
      {names.join(', ')}
    </BodySmall>
  );
}
