import type { ReceivedCommand } from '../server/local/controls';
import type { Fault } from '../server/local/faults';
import type { TestServices } from '../server/testServices';
import { retryLimit } from '../src/api/retries';
import type { ActionTypes } from '../src/model/commands';
import { allowLogged } from './logged';

/** The local services of a test file that begins with the comment "@localServices". */
export const localServices = (globalThis as unknown as { readonly __localServices: TestServices })
  .__localServices;

/** Lets the next request of this kind, or command ("SAVE_LIKE"), fail. The application may log that. */
export async function stageFault(request: string, fault: Partial<Fault>): Promise<void> {
  allowLogged(fault.error ?? (fault.drop ? 'Network Error' : 'staged_fault'), 'retrying function');
  await localServices.request('POST ../local/faults', { ...fault, request });
}

/**
 * The server executes the next command of this type, but its responses get lost until the application stops retrying.
 */
export async function loseResponses(type: ActionTypes): Promise<void> {
  jest.replaceProperty(retryLimit, 'ms', 0);
  await stageFault(type, { drop: 'response', times: 2 });
}

/** The commands of one type that the services received, oldest first. */
export async function receivedCommands(type: ActionTypes): Promise<readonly ReceivedCommand[]> {
  return (await localServices.request<ReceivedCommand[]>(`GET ../local/commands?type=${type}`)).body;
}
