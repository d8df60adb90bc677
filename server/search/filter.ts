import { asText } from '../core/data';
import { Refusal } from '../core/http';
import { type SearchRecord, valuesAt } from './record';

export type Filter = (record: SearchRecord) => boolean;

/** Limits the nesting of parentheses in filters, which are untrusted input: endless nesting would overflow the stack. */
const MAX_DEPTH = 30;

/**
 * Parses a filter such as `archived:false AND (make:Pellaro OR make:Quillon) AND NOT year < 1990`. OR binds closer
 * than AND.
 */
export function parseFilter(text: string): Filter {
  const reader = new Reader(text);
  const filter = readAll(reader, 0);
  if (!reader.skip(/\s*$/y)) reader.fail('AND, OR or the end');
  return filter;
}

function readAll(reader: Reader, depth: number): Filter {
  const parts = [readAny(reader, depth)];
  while (reader.skip(/\s*AND\b/y)) parts.push(readAny(reader, depth));
  return (record) => parts.every((matches) => matches(record));
}

function readAny(reader: Reader, depth: number): Filter {
  const parts = [readOne(reader, depth)];
  while (reader.skip(/\s*OR\b/y)) parts.push(readOne(reader, depth));
  return (record) => parts.some((matches) => matches(record));
}

function readOne(reader: Reader, depth: number): Filter {
  if (depth > MAX_DEPTH) reader.fail('fewer parentheses');
  if (reader.skip(/\s*NOT\b/y)) {
    const matches = readOne(reader, depth + 1);
    return (record) => !matches(record);
  }
  if (!reader.skip(/\s*\(/y)) return readCondition(reader);
  const inside = readAll(reader, depth + 1);
  if (!reader.skip(/\s*\)/y)) reader.fail('")"');
  return inside;
}

const comparisons: Readonly<Record<string, (a: number, b: number) => boolean>> = {
  '=': (a, b) => a === b,
  '!=': (a, b) => a !== b,
  '<': (a, b) => a < b,
  '<=': (a, b) => a <= b,
  '>': (a, b) => a > b,
  '>=': (a, b) => a >= b,
};

function readCondition(reader: Reader): Filter {
  const attribute = readQuoted(reader) ?? reader.consume(/\s*([\w.-]+)/y) ?? reader.fail('an attribute');
  const operator = reader.consume(/\s*(:|[<>!]?=|<|>)/y) ?? reader.fail('":" or a comparison');
  const value = readQuoted(reader) ?? readWords(reader);
  const compare = comparisons[operator];
  if (!compare) return hasValue(attribute, value);
  const number = Number(value);
  if (Number.isNaN(number)) reader.fail('a number');
  return (record) => valuesAt(record, attribute).some((actual) => compare(Number(actual), number));
}

function readQuoted(reader: Reader): string | null {
  const quoted = reader.consume(/\s*"((?:[^"\\]|\\.)*)"/y) ?? reader.consume(/\s*'((?:[^'\\]|\\.)*)'/y);
  return quoted?.replace(/\\(.)/g, '$1') ?? null;
}

/** Reads an unquoted value. It may have several words, such as a maker's name after "make:". */
function readWords(reader: Reader): string {
  const words: string[] = [];
  while (!reader.peek(/\s*(?:$|\)|(?:AND|OR)\b)/y))
    words.push(reader.consume(/\s*([^\s()"'][^\s()]*)/y) ?? reader.fail('a value'));
  return words.length === 0 ? reader.fail('a value') : words.join(' ');
}

/** Compares without case. A list matches if one of its entries does. */
function hasValue(attribute: string, value: string): Filter {
  const expected = value.toLowerCase();
  return (record) => valuesAt(record, attribute).some((actual) => String(actual).toLowerCase() === expected);
}

/** A tokenizer. Its patterns are sticky: they only match at the current position. */
class Reader {
  private position = 0;

  constructor(private readonly text: string) {}

  /** Returns the pattern's group if the pattern matches. */
  consume(pattern: RegExp): string | null {
    const found = this.match(pattern);
    this.position += found?.[0].length ?? 0;
    return found?.[1] ?? null;
  }

  /** Skips the pattern, and returns whether it matched. */
  skip(pattern: RegExp): boolean {
    const found = this.match(pattern);
    this.position += found?.[0].length ?? 0;
    return found !== null;
  }

  peek(pattern: RegExp): boolean {
    return this.match(pattern) !== null;
  }

  fail(expected: string): never {
    throw new Refusal(400, `filters: Expected ${expected} at col ${this.position}`);
  }

  private match(pattern: RegExp): RegExpExecArray | null {
    pattern.lastIndex = this.position;
    return pattern.exec(this.text);
  }
}

/** Parses facet filters: the outer list is joined with AND, inner lists with OR, and "make:-Pellaro" excludes. */
export function readFacetFilters(filters: unknown): Filter {
  const all = asArray(filters).map((group) => asArray(group).map(readFacetFilter));
  return (record) => all.every((any) => any.some((matches) => matches(record)));
}

const asArray = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : [value]);

function readFacetFilter(filter: unknown): Filter {
  const [, attribute, minus, value = ''] = asText(filter).match(/^([^:]+):(-?)(.*)$/s) ?? [];
  if (!attribute) throw new Refusal(400, 'facetFilters: Expected "attribute:value"');
  const matches = hasValue(attribute, value.replace(/^\\-/, '-'));
  return minus ? (record) => !matches(record) : matches;
}
