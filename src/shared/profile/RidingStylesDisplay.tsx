import type { StyleProp, TextStyle } from 'react-native';
import type { RidingStyle } from '@/model/records';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { useAvailableRidingStyles } from './useAvailableRidingStyles';
import { useTranslatedRidingStyle } from './useTranslatedRidingStyle';

interface RidingStylesDisplayProps {
  /** Records, or ids of available riding styles. */
  styles?: readonly (RidingStyle | string | null)[] | null;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** The names of riding styles, separated by commas. */
export function RidingStylesDisplay({ styles, numberOfLines, style }: RidingStylesDisplayProps) {
  const available = useAvailableRidingStyles();
  const translate = useTranslatedRidingStyle();
  const names = (styles ?? [])
    .map((style) => (typeof style === 'string' ? available.find(({ _id }) => _id === style) : style))
    .flatMap((style) => (style?.style ? translate(style).style : []));
  if (names.length === 0) return null;
  return (
    <Names numberOfLines={numberOfLines} style={style}>
      {names.join(', ')}
    </Names>
  );
}

const Names = styled(Body)((theme) => ({ marginBottom: 0, color: theme.textLowContrast }));
