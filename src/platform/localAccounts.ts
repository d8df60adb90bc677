import { showActionSheet } from './actionSheet';
import { deployment } from './deployment';

export interface Person {
  readonly name: string;
  readonly email: string;
}

/** Nobody real: whom the local services know as having an account with Facebook and Apple. */
const people: readonly Person[] = [
  { name: 'Nora Lindqvist', email: 'nora.lindqvist@example.com' },
  { name: 'Matteo Ferrante', email: 'matteo.ferrante@example.com' },
  { name: 'Ivy Castellan', email: 'ivy.castellan@example.com' },
];

/** Stands in for the page on which Facebook or Apple asks who somebody is. `null` when the rider cancels. */
export async function choosePerson(service: string): Promise<Person | null> {
  const index = await showActionSheet({
    title: service,
    message: 'The local services stand in. Who are you?',
    options: people.map(({ name }) => ({ text: `Continue as ${name}` })),
    cancelText: 'Cancel',
  });
  return index === null ? null : (people[index] ?? null);
}

/** Asks the stand-in of an outside service. */
export async function askLocalService<Answer>(path: string, question: object): Promise<Answer> {
  const response = await fetch(`${deployment.localServices}/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(question),
  });
  if (!response.ok) throw new Error(`The local services answered ${response.status} for ${path}.`);
  return response.json();
}
