import { getSessionRiderId } from '@/api/sessionConnection';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/notificationBar/notificationBarSlice';

/** How long a finished upload is shown. */
const DONE_MS = 2_000;

interface Upload {
  readonly rider: string;
  percentage: number;
  /** The picture that is being uploaded. Videos have none. */
  thumbnail?: string;
  readonly text?: string;
}

/** The pending uploads, newest last. Only the newest is shown. */
let pending: readonly Upload[] = [];

/**
 * Returns a function that runs an upload and shows its progress in the notification bar, on whatever screen the rider
 * is.
 */
export function useUploadProgress() {
  const dispatch = useAppDispatch();

  const show = ({ percentage, thumbnail, text }: Upload) => {
    dispatch(actionCreators.setImgUploading(thumbnail, text));
    dispatch(actionCreators.setProgressPercentage(percentage, thumbnail));
  };

  return async <Result>(
    thumbnail: string | undefined,
    run: (report: (percentage: number, thumbnail?: string) => void) => Promise<Result>,
    /** The text; by default that for pictures. */
    text?: string,
  ): Promise<Result> => {
    const upload: Upload = { rider: getSessionRiderId(), percentage: 0, thumbnail, text };
    // After signing out, the bar belongs to the next rider.
    const isShown = () => upload === pending.at(-1) && upload.rider === getSessionRiderId();
    pending = [...pending, upload];
    show(upload);
    const result = run((percentage, picture) => {
      Object.assign(upload, { percentage, thumbnail: picture });
      if (isShown()) dispatch(actionCreators.setProgressPercentage(percentage, picture));
    });
    const end = () => {
      const wasShown = isShown();
      pending = pending.filter((other) => other !== upload);
      if (!wasShown) return;
      const next = pending.findLast(({ rider }) => rider === upload.rider);
      if (next) show(next);
      else dispatch(actionCreators.clearImgUploading());
    };
    return result.finally(() => setTimeout(end, DONE_MS));
  };
}
