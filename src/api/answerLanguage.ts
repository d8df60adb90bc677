let language: string | undefined;

/** The `accept-language` of requests; `undefined` until the rider's language is known. */
export const getAnswerLanguage = (): string | undefined => language;

export function setAnswerLanguage(tag: string): void {
  language = tag;
}
