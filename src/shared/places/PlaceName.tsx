import { styled } from '@/shared/theme/styled';
import { Body, OverpassBold } from '@/shared/typography';

interface PlaceNameProps {
  name: string;
  /** Stands out where the name has it. */
  typed?: string;
}

/** A place's name on one line of a row. */
export function PlaceName({ name, typed = '' }: PlaceNameProps) {
  const text = typed.trim();
  const start = text ? name.toLowerCase().indexOf(text.toLowerCase()) : -1;
  if (start < 0) return <Line numberOfLines={1}>{name}</Line>;
  const end = start + text.length;
  return (
    <Line numberOfLines={1}>
      {name.slice(0, start)}
      <Typed>{name.slice(start, end)}</Typed>
      {name.slice(end)}
    </Line>
  );
}

const Line = styled(Body)({ flex: 1, marginBottom: 0 });
const Typed = styled(OverpassBold)((theme) => ({ color: theme.textHighContrast }));
