/*
 * Lays out an icon and an optional title in a row. Both colours pass through `useColor`, so an
 * attachment may give a theme name or a plain value; without them the icon takes `iconDefault` and
 * the band `transparent`.
 */
import { View } from 'react-native';
import type { StatusBarAttachment } from '@/model/records/attachment';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { OverpassBold } from '@/shared/typography';
import { formatTextElement } from './formatTextElement';
import { useColor } from './useColor';

type Props = Omit<StatusBarAttachment, 'contentType'>;

/** A coloured band with an icon and a line of text. */
export function StatusBar({ icon, accentColor, backgroundColor, title }: Props) {
  const color = useColor(accentColor ?? 'iconDefault');
  return (
    <Band style={{ backgroundColor: useColor(backgroundColor ?? 'transparent') }}>
      <Icon name={icon} size={32} color={color} />
      {title && <Title numberOfLines={2}>{formatTextElement(title)}</Title>}
    </Band>
  );
}

const Band = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  marginBottom: spacing(1),
  paddingVertical: spacing(0.5),
  paddingHorizontal: spacing(1),
});
/**
 * Lets the title shrink beside the icon, so that a long one wraps within the band instead of
 * running past its edge.
 */
const Title = styled(OverpassBold)({
  flexShrink: 1,
  fontSize: 18,
  lineHeight: 24,
  textTransform: 'uppercase',
});
