import { useState } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ClientMediaType, UploadTypes } from '@/model/entities';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { toLocalMedia } from '@/shared/media/localMedia';
import { VideoPicker } from '@/shared/media/VideoPicker';
import { LoadingOverlay } from '@/shared/modals/LoadingOverlay';
import type { ComposeParams } from '@/shared/navigation/routeParams';

/** The menu entry for a video post. The rider picks the video first, and `onPress` gets it for the compose screen. */
export function VideoComposeButton({ onPress }: { onPress: (params: ComposeParams) => void }) {
  // Preparing a long video can take minutes. An overlay blocks the screen meanwhile, as leaving it would lose the
  // video.
  const [isPreparing, setPreparing] = useState(false);
  return (
    <>
      <VideoPicker
        setMediaLoading={setPreparing}
        videoSetter={(videos) =>
          onPress({
            localMedia: toLocalMedia(videos, UploadTypes.video),
            defaultMediaType: ClientMediaType.video,
            setMediaLoading: true,
          })
        }
      >
        {({ onPress: pick }) => (
          <ComposeButton
            name={ComposeButtonKeys.VIDEO}
            icon={IconNames.Movie}
            label={I18n.t('client.components.composeButton.video')}
            onPress={pick}
          />
        )}
      </VideoPicker>
      {isPreparing && <LoadingOverlay />}
    </>
  );
}
