import type { Store } from '@reduxjs/toolkit';
import type { ActionEnvelope } from '@/api/command';
import { commandsExecuted } from '@/api/pendingRequests';
import { forCurrentRider } from '@/api/sessionConnection';
import { ignoreSessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import type { RootState } from '../state';
import { actionCreators } from './profileSlice';

/** The commands that change how many rides, events or followers the server counts in the own profile. */
const COUNTED: ReadonlySet<ActionTypes> = new Set([
  ActionTypes.DELETE_ACTIVITY,
  ActionTypes.ADD_EVENT_RESERVATION,
  ActionTypes.BLOCK,
]);

/** Reads the own profile after such a command, and again when the server has certainly executed it. */
export async function readCounts({ dispatch }: Store<RootState>, { action }: ActionEnvelope): Promise<void> {
  if (!COUNTED.has(action.type)) return;
  const read = () => void dispatch(actionCreators.requestMyProfile());
  read();
  await forCurrentRider(commandsExecuted()).then(read, ignoreSessionEnded);
}
