import { showActionSheet } from './actionSheet';
import { deployment } from './deployment';

export interface Person {
  readonly name: string;
  readonly email: string;
}

/** Invented people who have an account with Facebook and Apple in the local services. */
const people: readonly Person[] = [
  { name: 'Nora Lindqvist', email: 'nora.lindqvist@example.com' },
  { name: 'Matteo Ferrante', email: 'matteo.ferrante@example.com' },
  { name: 'Ivy Castellan', email: 'ivy.castellan@example.com' },
];

/** Replaces the sign-in page of Facebook or Apple. Resolves with `null` when the rider cancels. */
export async function choosePerson(service: string): Promise<Person | null> {
  const index = await showActionSheet({
    title: service,
    message: 'The local services stand in. Who are you?',
    options: people.map(({ name }) => ({ text: `Continue as ${name}` })),
    cancelText: 'Cancel',
  });
  return index === null ? null : (people[index] ?? null);
}

/** Sends a request to the local replacement of an outside service. */
export async function requestLocalService<Data>(path: string, body: object): Promise<Data> {
  const response = await fetch(`${deployment.localServices}/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`The local services responded with ${response.status} for ${path}.`);
  return response.json();
}
