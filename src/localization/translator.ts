import { format } from 'date-fns/format';
import { type FormatDistanceStrictOptions, formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import type { Locale as DateRules } from 'date-fns/locale';

/** Every language that Brumo's texts come in. */
export const LOCALE_KEYS = ['en', 'es', 'de', 'fr', 'pt', 'pl', 'nl', 'it'] as const;
export type LocaleKey = (typeof LOCALE_KEYS)[number];

export interface Locale {
  readonly languageTag: string;
  readonly isRTL: boolean;
}

/** Texts by key. A section holds the texts of one screen, dialog or group. */
export interface MessageCatalogue {
  readonly [segment: string]: string | MessageCatalogue;
}

/** The texts of a language, and date-fns' rules for its dates. */
interface Language {
  readonly texts: MessageCatalogue;
  readonly dateRules: DateRules;
}

export interface LanguageEntry {
  readonly isRTL: boolean;
  /** A function loads the language when it is chosen. English has to be there from the start. */
  readonly language: Language | (() => Promise<Language>);
}

/** Values for the placeholders of a text. `count` also chooses between a text's forms `one` and `other`. */
type TextOptions = Readonly<Record<string, string | number>>;

/** The full paths to all texts and sections of a catalogue, as in "client.errors.general". */
type TextKey<Texts> = {
  [Name in keyof Texts & string]: Texts[Name] extends string
    ? Name
    : Name | `${Name}.${TextKey<Texts[Name]>}`;
}[keyof Texts & string];

/** The type of the value at a key: a text, or a whole section. */
type TextAt<Texts, Key> = Key extends keyof Texts
  ? Texts[Key] extends string | { readonly one: string; readonly other: string }
    ? string
    : Texts[Key]
  : Key extends `${infer Section}.${infer Rest}`
    ? Section extends keyof Texts
      ? TextAt<Texts[Section], Rest>
      : never
    : never;

const ENGLISH: Locale = { languageTag: 'en', isRTL: false };

/** Gives the texts of `Texts`, the English catalogue, in the chosen language, or in English where it lacks one. */
export class Translator<Texts> {
  private readonly locales: readonly Locale[];
  private readonly languages = new Map<string, Language>();
  private locale = ENGLISH;

  constructor(private readonly config: Readonly<Record<string, LanguageEntry>>) {
    this.locales = Object.entries(config).map(([languageTag, { isRTL }]) => ({ languageTag, isRTL }));
    if (this.locales.length === 0) throw new Error('Invalid config supplied');
    for (const [tag, { language }] of Object.entries(config)) {
      if (typeof language === 'object') this.languages.set(tag, language);
    }
  }

  /** A key that is only known at run time goes to `tWithFallback`. */
  t<Key extends TextKey<Texts>>(key: Key, options: TextOptions = {}): TextAt<Texts, Key> {
    return (this.find(key, options) ?? `[missing "${key}" translation]`) as TextAt<Texts, Key>;
  }

  /** For keys that are made from data. Returns `fallback` when there is no translation. */
  tWithFallback(key: string, fallback: string, options: TextOptions = {}): string {
    const text = this.find(key, options);
    return typeof text === 'string' ? text : fallback;
  }

  /** Whether the current language itself has a translation for the key, English aside. */
  keyExists(key: string): boolean {
    return lookUp(this.languages.get(this.locale.languageTag)?.texts, key) !== undefined;
  }

  getLocale(): Locale {
    return this.locale;
  }

  getLocales(): readonly Locale[] {
    return this.locales;
  }

  isSupportedLocale(tag: string): boolean {
    return this.locales.some(({ languageTag }) => languageTag === tag);
  }

  /** Loads a language, so that `setLocale` can use its texts at once. */
  async load(tag: string): Promise<void> {
    const language = this.config[tag]?.language;
    if (typeof language === 'function' && !this.languages.has(tag)) this.languages.set(tag, await language());
  }

  setLocale(tag: string): void {
    const locale = this.locales.find(({ languageTag }) => languageTag === tag);
    if (!locale) throw new Error(`Cannot change locale, unsupported locale given: ${tag}`);
    this.locale = locale;
  }

  /**
   * `pattern` is one of date-fns, as "PP" for a date and "p" for a time of day. For a time of day, components need
   * `useFormatDate`.
   */
  formatDate(date: Date | number, pattern: string): string {
    return format(date, pattern, { locale: this.getDateLocale() });
  }

  /**
   * The time between two moments in one unit, as "3 days"; with `addSuffix` "3 days ago". The words around it differ
   * too much between languages for a text to add them.
   */
  formatDistanceDateStrict(
    date: Date | number,
    baseDate: Date | number,
    options?: Omit<FormatDistanceStrictOptions, 'locale'>,
  ): string {
    return formatDistanceStrict(date, baseDate, { ...options, locale: this.getDateLocale() });
  }

  private getDateLocale(): DateRules | undefined {
    return this.languages.get(this.locale.languageTag)?.dateRules;
  }

  private find(key: string, options: TextOptions): string | MessageCatalogue | undefined {
    const inLanguage = (tag: string) => lookUp(this.languages.get(tag)?.texts, key);
    const found = inLanguage(this.locale.languageTag) ?? inLanguage(ENGLISH.languageTag);
    const text =
      typeof found === 'object' && 'count' in options ? found[options.count === 1 ? 'one' : 'other'] : found;
    if (typeof text !== 'string') return found;
    // In a single pass with a function, because the values come from riders and may contain placeholders or "$&".
    return text.replace(/%\{(\w+)\}/g, (placeholder, name) => String(options[name] ?? placeholder));
  }
}

function lookUp(texts: MessageCatalogue | undefined, key: string): string | MessageCatalogue | undefined {
  let found: string | MessageCatalogue | undefined = texts;
  for (const segment of key.split('.')) {
    // Own properties only: a key may be made from what riders write, such as "constructor".
    if (typeof found !== 'object' || !Object.hasOwn(found, segment)) return undefined;
    found = found[segment];
  }
  return found;
}
