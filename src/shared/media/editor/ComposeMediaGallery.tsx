import { useEffect, useEffectEvent, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { UploadTypes } from '@/model/entities';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { useWindowBreadth } from '@/shared/utilities/window';
import { Carousel } from '../Carousel';
import { Feature } from '../Feature';
import { ImagePicker } from '../ImagePicker';
import { toLocalMedia } from '../localMedia';
import { Caption } from './Caption';
import { EditableImage } from './EditableImage';
import { AddMedia, CenteredAbsolute, GalleryToggle, PickerWrap } from './editorParts';
import type { GalleryEditing } from './mediaEditing';
import type { PreviewItem } from './previewItems';

interface Props extends GalleryEditing {
  items: readonly PreviewItem[];
  maxItems: number;
}

/** The editor of a gallery: its pictures in a carousel, followed by the tile that adds more. */
export function ComposeMediaGallery({ items, maxItems, height, initialIndex, ...editing }: Props) {
  const width = useWindowBreadth();
  const size = { width, height: height ?? width };
  const { setMediaLoading: onLoadingChange, addMedia } = editing;

  const reportReady = useEffectEvent(() => onLoadingChange(false));
  // The gallery itself is ready at once: each picture has its own spinner.
  useEffect(() => reportReady(), []);

  const addTile = items.length < maxItems && (
    // A new key at each change: browsers would scroll along with the tile, past the pictures that were just added.
    <PickerWrap key={`add ${items.length}`}>
      <ImagePicker
        imagePickerOptions={{ limit: maxItems - items.length }}
        setMediaLoading={onLoadingChange}
        imageSetter={(pictures) =>
          addMedia(toLocalMedia(pictures, UploadTypes.image).map((file) => ({ ...file, featured: false })))
        }
      >
        {({ onPress }) => <AddMedia onPress={onPress} />}
      </ImagePicker>
    </PickerWrap>
  );
  if (items.length === 0) return addTile;
  return (
    <Carousel hasIconBars showCounter={false} initialIndex={initialIndex} wrapperStyle={{ width }}>
      {[...items]
        .sort((one, other) => one.sort - other.sort)
        .map((item, index) => (
          <Slide
            key={item.key}
            item={item}
            name={`${I18n.t('client.components.media.picture')} ${index + 1}`}
            size={size}
            {...editing}
          />
        ))}
      {addTile}
    </Carousel>
  );
}

interface SlideProps extends GalleryEditing {
  item: PreviewItem;
  name: string;
  size: { readonly width: number; readonly height: number };
}

function Slide({ item, name, size, setCaption, setFeatured, onGalleryToggle, ...editing }: SlideProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <EditableImage
      item={item}
      name={name}
      size={size}
      swapMedia={editing.swapMedia}
      removeMediaItem={editing.removeMediaItem}
      errorMessage={'Image\nFailed'}
      onLoad={() => setLoading(false)}
      onImageError={() => {
        setLoading(false);
        logFailure(item);
      }}
      controls={
        <>
          {setFeatured && (
            <Feature name={name} featured={item.featured ?? false} setFeatured={() => setFeatured(item)} />
          )}
          {onGalleryToggle && <GalleryToggle active onPress={() => onGalleryToggle(false)} />}
        </>
      }
      cover={
        isLoading && (
          <CenteredAbsolute>
            <ThemedActivityIndicator />
          </CenteredAbsolute>
        )
      }
    >
      {setCaption && (
        <Caption
          caption={item.caption ?? ''}
          onChange={(text) => setCaption(item.key, item.isLocal ?? false, text)}
        />
      )}
    </EditableImage>
  );
}

function logFailure({ uri, isLocal, meta, size }: PreviewItem): void {
  Analytics.logEvent(Prefixes.MEDIA_GALLERY)
    .compose_failed_load()
    .sendWithParameters({
      // Without the signature in the query, which would give access to the file.
      uri: uri.replace(/[?#].*/, ''),
      isLocal,
      metaWidth: meta.width,
      metaHeight: meta.height,
      size,
    });
}
