import type * as SystemSettings from './systemSettings';

/** Web pages can't open the browser's settings. */
const refuse = async () => {
  throw new Error('Browsers keep their settings to themselves.');
};

export const openSettings: typeof SystemSettings.openSettings = refuse;
export const openAndroidSettings: typeof SystemSettings.openAndroidSettings = refuse;
