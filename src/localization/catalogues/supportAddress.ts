import { SUPPORT_EMAIL } from '@/core/supportEmail';

/** Puts the address that riders write to for help into the texts that name it. */
export function withSupportAddress<Texts extends object>(texts: Texts): Texts {
  const filled = Object.entries(texts).map(([key, text]: [string, string | object]) => [
    key,
    typeof text === 'string' ? text.replace('{supportEmail}', SUPPORT_EMAIL) : withSupportAddress(text),
  ]);
  return Object.fromEntries(filled);
}
