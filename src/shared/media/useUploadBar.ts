import { currentRider } from '@/api/sessionConnection';
import { useAppDispatch } from '@/store/hooks';
import { actionCreators } from '@/store/notificationBar/notificationBarSlice';

/** How long a finished upload stays to be seen. */
const DONE_MS = 2_000;

interface Upload {
  readonly rider: string;
  percentage: number;
  /** The picture on its way. A video has none. */
  thumbnail?: string;
  readonly text?: string;
}

/** The newest comes last: it is the one to be seen. */
let underWay: readonly Upload[] = [];

/** Gives what runs an upload and shows in the notification bar how far it is, whatever screen is open by then. */
export function useUploadBar() {
  const dispatch = useAppDispatch();

  const show = ({ percentage, thumbnail, text }: Upload) => {
    dispatch(actionCreators.setImgUploading(thumbnail, text));
    dispatch(actionCreators.setProgressPercentage(percentage, thumbnail));
  };

  return async <Result>(
    thumbnail: string | undefined,
    run: (report: (percentage: number, thumbnail?: string) => void) => Promise<Result>,
    /** What is said of it, unless it is one of pictures. */
    text?: string,
  ): Promise<Result> => {
    const upload: Upload = { rider: currentRider(), percentage: 0, thumbnail, text };
    // Signing out has cleared the bar, which is the next rider's now.
    const isSeen = () => upload === underWay.at(-1) && upload.rider === currentRider();
    underWay = [...underWay, upload];
    show(upload);
    const result = run((percentage, picture) => {
      Object.assign(upload, { percentage, thumbnail: picture });
      if (isSeen()) dispatch(actionCreators.setProgressPercentage(percentage, picture));
    });
    const end = () => {
      const wasSeen = isSeen();
      underWay = underWay.filter((other) => other !== upload);
      if (!wasSeen) return;
      const next = underWay.findLast(({ rider }) => rider === upload.rider);
      if (next) show(next);
      else dispatch(actionCreators.clearImgUploading());
    };
    return result.finally(() => setTimeout(end, DONE_MS));
  };
}
