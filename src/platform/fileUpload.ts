import { File, UploadType } from 'expo-file-system';
import { NO_CONNECTION, PlatformFailure } from './failure';

interface Upload {
  /** The local file, as `mediaPicker` and `imageEditor` give it. */
  readonly path: string;
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** Called with the bytes sent so far and the file's size. */
  readonly onProgress?: (written: number, total: number) => void;
}

/**
 * Sends a local file with PUT. Resolves with the response's status, also for errors. Rejects with `NO_CONNECTION` when
 * there is no response, and with another error when the file can't be read.
 */
export async function uploadFile({ path, url, headers, onProgress }: Upload): Promise<{ status: number }> {
  const file = new File(path.startsWith('/') ? `file://${path}` : path);
  try {
    const { status } = await file.upload(url, {
      httpMethod: 'PUT',
      uploadType: UploadType.BINARY_CONTENT,
      headers: { ...headers },
      onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
      // In a background session iOS would wait days for a connection instead of failing.
      sessionType: 'foreground',
    });
    return { status };
  } catch (error) {
    // The system reports a missing file like a missing response.
    if (!file.exists) throw error;
    throw new PlatformFailure(NO_CONNECTION, 'The upload got no response.');
  }
}
