/** Shorter words must match without a typo. */
const MIN_LETTERS_FOR_TYPO = 4;

/** Removes case and accents: "muller" finds "Müller". */
const fold = (text: string): string => text.normalize('NFKD').replace(/\p{M}/gu, '').toLowerCase();

const WORD = /[\p{L}\p{N}\p{M}]+/gu;

const wordsOf = (text: string): readonly string[] => (text.match(WORD) ?? []).map(fold);

/** The typed text. Its last word may be incomplete. */
export class Query {
  private readonly words: readonly string[];

  constructor(text: string) {
    this.words = wordsOf(text);
  }

  /** Rates how well the texts, the most important first, match all words. `null` when a word is missing. */
  rate(texts: readonly string[]): { typos: number; rank: number } | null {
    const textWords = texts.map(wordsOf);
    let typos = 0;
    let rank = 0;
    for (const [position, word] of this.words.entries()) {
      const found = textWords.flatMap((words, text) =>
        words.flatMap((textWord) => {
          const typo = this.countTypos(position, textWord);
          return typo === null ? [] : { typo, rank: text * 2 + (textWord === word ? 0 : 1) };
        }),
      );
      const [best] = found.sort((a, b) => a.typo - b.typo || a.rank - b.rank);
      if (!best) return null;
      typos += best.typo;
      rank += best.rank;
    }
    return { typos, rank };
  }

  /** Marks the matches in a text with `<em>`. */
  highlight(text: string): {
    value: string;
    matchLevel: 'none' | 'partial' | 'full';
    matchedWords: string[];
  } {
    const matched = new Set<string>();
    const value = text.replace(WORD, (textWord) => {
      const position = this.words.findIndex((_, index) => this.countTypos(index, fold(textWord)) !== null);
      const word = this.words[position];
      if (word === undefined) return textWord;
      matched.add(word);
      const end = this.isUnfinished(position) ? word.length : textWord.length;
      return `<em>${textWord.slice(0, end)}</em>${textWord.slice(end)}`;
    });
    const all = matched.size === new Set(this.words).size;
    const matchLevel = matched.size === 0 ? 'none' : all ? 'full' : 'partial';
    return { value, matchLevel, matchedWords: [...matched] };
  }

  /** The number of typos between a word of the query and a word of a text: 0, 1, or `null` for more. */
  private countTypos(position: number, textWord: string): 0 | 1 | null {
    const word = this.words[position] ?? '';
    const isUnfinished = this.isUnfinished(position);
    if (isUnfinished ? textWord.startsWith(word) : textWord === word) return 0;
    if (word.length < MIN_LETTERS_FOR_TYPO) return null;
    const candidates = isUnfinished
      ? [-1, 0, 1].map((more) => textWord.slice(0, word.length + more))
      : [textWord];
    return candidates.some((candidate) => isOneTypo(word, candidate)) ? 1 : null;
  }

  private isUnfinished(position: number): boolean {
    return position === this.words.length - 1;
  }
}

/** Whether the words differ by one letter: added, missing, replaced or swapped with its neighbour. */
function isOneTypo(a: string, b: string): boolean {
  const shorter = Math.min(a.length, b.length);
  let start = 0;
  while (start < shorter && a[start] === b[start]) start += 1;
  let end = 0;
  while (end < shorter - start && a.at(-1 - end) === b.at(-1 - end)) end += 1;
  const [left, right] = [a.slice(start, a.length - end), b.slice(start, b.length - end)];
  const isSwap = left.length === 2 && right === `${left[1]}${left[0]}`;
  return isSwap || Math.max(left.length, right.length) <= 1;
}
