let language: string | undefined;

/** The `accept-language` of requests; `undefined` until the rider's language is known. */
export const getAcceptLanguage = (): string | undefined => language;

export function setAcceptLanguage(tag: string): void {
  language = tag;
}
