import { useState } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { UploadTypes } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { toLocalMedia } from '@/shared/media/localMedia';
import { VideoPicker } from '@/shared/media/VideoPicker';
import { BlockingSpinner } from '@/shared/modals/BlockingSpinner';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';

interface Props {
  /** Gets the video for the composer. */
  onPress: (video: ComposeParams) => void;
  /** The composer's parameters before there is a video. */
  post: ComposeParams;
}

/** The menu entry for a video post. The rider picks the video first, and then gets to the composer. */
export function VideoComposeButton({ onPress, post }: Props) {
  const { deepBackground, textDefault } = useTheme();
  // Preparing a long video can take minutes. An overlay blocks the screen meanwhile, as leaving it would lose the
  // video.
  const [isPreparing, setPreparing] = useState(false);
  return (
    <>
      <VideoPicker
        setMediaLoading={setPreparing}
        form={{ name: SignedInRoutes.Compose, params: post }}
        videoSetter={(videos) =>
          onPress({
            localMedia: toLocalMedia(videos, UploadTypes.video),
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
      {isPreparing && <BlockingSpinner color={textDefault} backdropColor={withAlpha(deepBackground, 80)} />}
    </>
  );
}
