import { afterFirstScreen } from '@/platform/firstContent';
import { lazyLoad } from '@/platform/lazyLoad';
import type * as Phone from './loadRecorder';

const load = lazyLoad(() => import('./recorder'));

/** In browsers the recorder is loaded after the first screen. */
export const loadRecorder: typeof Phone.loadRecorder = async () => {
  await afterFirstScreen();
  return (await load()).recorder;
};
