/** The same sections and keys, each text changed by `change`. */
export function mapTexts<Texts extends object>(texts: Texts, change: (text: string) => string): Texts {
  const changed = Object.entries(texts).map(([key, text]: [string, string | object]) => [
    key,
    typeof text === 'string' ? change(text) : mapTexts(text, change),
  ]);
  return Object.fromEntries(changed);
}
