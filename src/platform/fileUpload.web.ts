import { NO_CONNECTION, PlatformFailure } from './failure';
import type { uploadFile as UploadFile } from './fileUpload';

/** Uses XMLHttpRequest because `fetch` reports no upload progress. */
export const uploadFile: typeof UploadFile = async ({ path, url, headers = {}, onProgress }) => {
  const file = await (await fetch(path)).blob();
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('PUT', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded, total);
    request.onload = () => resolve({ status: request.status });
    request.onerror = () => reject(new PlatformFailure(NO_CONNECTION, 'The upload got no response.'));
    request.send(file);
  });
};
