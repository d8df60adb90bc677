import { afterFirstScreen } from '@/platform/firstContent';
import { loadLater } from '@/platform/loadLater';
import type * as Phone from './loadRecorder';

const load = loadLater(() => import('./recorder'));

/** The rider sees the first screen before. */
export const loadRecorder: typeof Phone.loadRecorder = async () => {
  await afterFirstScreen();
  return (await load()).recorder;
};
