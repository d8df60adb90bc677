import { File, UploadType } from 'expo-file-system';

export interface Upload {
  /** The local file, as `mediaPicker` and `imageEditor` give it. */
  readonly path: string;
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** Told the bytes sent so far and the bytes of the whole file. */
  readonly onProgress?: (written: number, total: number) => void;
  /** Cancels the upload, which then rejects with an error named "AbortError". */
  readonly signal?: AbortSignal;
}

/** Sends a local file with PUT. Gives the answer's status, whatever it is, and rejects when none comes. */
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
    // Otherwise iOS waits for days for a lost connection instead of saying so.
    sessionType: 'foreground',
  });
  return { status };
}
