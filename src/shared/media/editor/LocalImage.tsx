/*
 * Shows a picture through CacheImage, or a message in its place when the item can't be shown or
 * loading fails. A problem with the item itself is worked out on each render and reported from an
 * effect, while a load error is kept in state until a reconnect clears it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { I18n } from '@/localization';
import { CacheImage, type CacheImageProps } from '@/shared/components/CacheImage';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { Body } from '@/shared/typography';
import { filterSuccessfulRemote } from '../galleryItems';
import { ICON_BAR_WIDTH } from '../mediaParts';
import { CenteredAbsolute } from './editorParts';
import type { PreviewItem } from './previewItems';

interface Props extends Omit<CacheImageProps, 'source' | 'onError'> {
  item?: PreviewItem;
  onImageError: (message: string) => void;
  /** Shown when the picture can't be displayed. */
  errorMessage?: string;
}

/** A picture in an editor, or its error message. */
export function LocalImage({ item, onImageError, errorMessage, ...image }: Props) {
  // Holds the address that failed, not a flag, so an item with another address is tried without a
  // reset.
  const [failed, setFailed] = useState<string>();
  const problem = findProblem(item);
  // Lets the effect depend on the problem alone: a new callback on a later render doesn't report
  // it again.
  const report = useEffectEvent(onImageError);
  useEffect(() => {
    if (problem) report(problem);
  }, [problem]);

  // A missing address is already a problem, so two undefined values never decide this.
  if (problem || failed === item?.uri)
    return <Missing message={errorMessage} onReconnect={() => setFailed(undefined)} />;
  return (
    <CacheImage
      {...image}
      source={{ uri: item?.uri }}
      onError={() => {
        setFailed(item?.uri);
        onImageError('There was an error trying to load image');
      }}
    />
  );
}

function Missing({ message, onReconnect }: { message?: string; onReconnect: () => void }) {
  useOnReconnect(onReconnect);
  return (
    <CenteredAbsolute>
      {/* Beside the strip of buttons. */}
      <Body align="center" style={{ paddingHorizontal: ICON_BAR_WIDTH }}>
        {message ?? I18n.t('client.newsFeedTab.composeScreen.galleryComposer.generalImageError')}
      </Body>
    </CenteredAbsolute>
  );
}

function findProblem(item: PreviewItem | undefined): string | undefined {
  if (!item?.uri) return 'Source not provided';
  return filterSuccessfulRemote(item) ? undefined : 'Media status is not succeeded';
}
