import { Fragment } from 'react';
import { styled } from '@/shared/theme/styled';
import { Body, OverpassBold } from '@/shared/typography';

interface HighlightedNameProps {
  name: string;
  /** The search text: the beginnings of words that match it are highlighted. */
  query?: string;
}

/** The name of a search result. Names of places may differ only at their end, so it gets two lines. */
export function HighlightedName({ name, query = '' }: HighlightedNameProps) {
  const searchWords = query
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);
  const matchLength = (word: string) => {
    const matches = searchWords.filter((searchWord) => word.toLowerCase().startsWith(searchWord));
    return Math.max(0, ...matches.map(({ length }) => length));
  };
  return (
    <Line numberOfLines={2}>
      {name.split(' ').map((word, index) => {
        const length = matchLength(word);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the words of a name have no other key
          <Fragment key={index}>
            {index > 0 && ' '}
            {length > 0 && <Match>{word.slice(0, length)}</Match>}
            {word.slice(length)}
          </Fragment>
        );
      })}
    </Line>
  );
}

const Line = styled(Body)({ flex: 1, marginBottom: 0 });
const Match = styled(OverpassBold)((theme) => ({ color: theme.textHighContrast }));
