import { Fragment } from 'react';
import { styled } from '@/shared/theme/styled';
import { Body, OverpassBold } from '@/shared/typography';

interface HighlightedNameProps {
  name: string;
  /** The search text: the beginnings of words that match it are highlighted. */
  typed?: string;
}

/** The name of a search result. Names of places may differ only at their end, so it gets two lines. */
export function HighlightedName({ name, typed = '' }: HighlightedNameProps) {
  const beginnings = typed
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);
  const lengthTyped = (word: string) =>
    Math.max(
      0,
      ...beginnings.filter((typed) => word.toLowerCase().startsWith(typed)).map(({ length }) => length),
    );
  return (
    <Line numberOfLines={2}>
      {name.split(' ').map((word, index) => {
        const length = lengthTyped(word);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the words of a name have no other key
          <Fragment key={index}>
            {index > 0 && ' '}
            {length > 0 && <Typed>{word.slice(0, length)}</Typed>}
            {word.slice(length)}
          </Fragment>
        );
      })}
    </Line>
  );
}

const Line = styled(Body)({ flex: 1, marginBottom: 0 });
const Typed = styled(OverpassBold)((theme) => ({ color: theme.textHighContrast }));
