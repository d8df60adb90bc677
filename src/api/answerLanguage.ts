let language: string | undefined;

/** The language in which the server is asked to answer; nothing until it is known. */
export const getAnswerLanguage = (): string | undefined => language;

export function setAnswerLanguage(tag: string): void {
  language = tag;
}
