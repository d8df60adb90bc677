import { afterFirstScreen } from '@/platform/firstContent';
import { lazyLoad } from '@/platform/lazyLoad';
import type * as Phone from './loadRecorder';

const load = lazyLoad(() => import('./recorder'));

/** The rider sees the first screen before. */
export const loadRecorder: typeof Phone.loadRecorder = async () => {
  await afterFirstScreen();
  return (await load()).recorder;
};
