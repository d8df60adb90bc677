import { File, UploadType } from 'expo-file-system';

export interface Upload {
  /** The local file, as `mediaPicker` and `imageEditor` give it. */
  readonly path: string;
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** Called with the bytes sent so far and the file's size. */
  readonly onProgress?: (written: number, total: number) => void;
  /** Cancels the upload, which then rejects with an error named "AbortError". */
  readonly signal?: AbortSignal;
}

/**
 * Sends a local file with PUT. Resolves with the answer's status, also for errors, and rejects when there is
 * no answer.
 */
export async function uploadFile({
  path,
  url,
  headers,
  onProgress,
  signal,
}: Upload): Promise<{ status: number }> {
  const file = new File(path.startsWith('/') ? `file://${path}` : path);
  const { status } = await file.upload(url, {
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    headers: { ...headers },
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
    signal,
    // In a background session iOS would wait days for a connection instead of failing.
    sessionType: 'foreground',
  });
  return { status };
}
