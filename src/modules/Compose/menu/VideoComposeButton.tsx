import { useState } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ClientMediaType, UploadTypes } from '@/model/entities';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { toLocalMedia } from '@/shared/media/localMedia';
import { VideoPicker } from '@/shared/media/VideoPicker';
import { LoadingOverlay } from '@/shared/modals/LoadingOverlay';
import type { ComposeParams } from '@/shared/navigation/routeParams';

/** Begins a post with a video. First the rider picks it: `onPress` gets what the compose screen has to know of it. */
export function VideoComposeButton({ onPress }: { onPress: (params: ComposeParams) => void }) {
  // Phones fetch, copy and convert a long video for minutes. Whoever began something else meanwhile would lose it.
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
