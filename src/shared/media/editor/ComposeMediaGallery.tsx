import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import shortId from '@/api/shortId';
import { Analytics, Prefixes } from '@/core/analytics';
import { UploadTypes } from '@/model/entities';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Carousel } from '../Carousel';
import { Feature } from '../Feature';
import { ImagePicker } from '../ImagePicker';
import { Caption } from './Caption';
import { EditableImage } from './EditableImage';
import { AddMedia, CenteredAbsolute, GalleryToggle, PickerWrap } from './editorParts';
import type { GalleryEditing } from './MediaPreview';
import type { PreviewItem } from './previewItems';

interface Props extends GalleryEditing {
  items: readonly PreviewItem[];
  maxItems: number;
}

/** Several pictures, one beside the other, and after them the place for more. */
export function ComposeMediaGallery({ items, maxItems, height, initialIndex, ...editing }: Props) {
  const window = useWindowDimensions();
  const breadth = Math.min(window.width, window.height);
  const size = { width: breadth, height: height ?? breadth };
  const { setMediaLoading: tellLoading, addMedia } = editing;

  const tellReady = useEffectEvent(() => tellLoading(false));
  // Each picture has a spinner of its own.
  useEffect(() => tellReady(), []);

  // Not their number: after one was taken out, a new picture would stand among the others.
  const nextSort = 1 + Math.max(-1, ...items.map(({ sort }) => sort));
  const addTile = items.length < maxItems && (
    // Each time another one: a browser would follow it to its new place, past the pictures that were just added.
    <PickerWrap key={`add ${items.length}`} style={items.length > 0 && size}>
      <ImagePicker
        imagePickerOptions={{ limit: maxItems - items.length }}
        setMediaLoading={tellLoading}
        imageSetter={(pictures) =>
          addMedia(
            pictures.map((picture, index) => ({
              ...picture,
              sort: nextSort + index,
              key: shortId(),
              type: UploadTypes.image,
              featured: false,
            })),
          )
        }
      >
        {({ onPress }) => <AddMedia onPress={onPress} />}
      </ImagePicker>
    </PickerWrap>
  );
  if (items.length === 0) return addTile;
  return (
    <Carousel showCounter={false} initialIndex={initialIndex}>
      {[
        ...[...items]
          .sort((one, other) => one.sort - other.sort)
          .map((item) => <Slide key={item.key} item={item} size={size} {...editing} />),
        addTile,
      ]}
    </Carousel>
  );
}

interface SlideProps extends GalleryEditing {
  item: PreviewItem;
  size: { readonly width: number; readonly height: number };
}

function Slide({ item, size, setCaption, setFeatured, onGalleryToggle, ...editing }: SlideProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <EditableImage
      item={item}
      size={size}
      swapMedia={editing.swapMedia}
      removeMediaItem={editing.removeMediaItem}
      errorMessage={'Image\nFailed'}
      onLoad={() => setLoading(false)}
      onImageError={() => {
        setLoading(false);
        tellFailure(item);
      }}
      controls={
        <>
          {setFeatured && <Feature featured={item.featured ?? false} setFeatured={() => setFeatured(item)} />}
          {onGalleryToggle && <GalleryToggle active onPress={() => onGalleryToggle(false)} />}
        </>
      }
    >
      {isLoading && (
        <CenteredAbsolute>
          <ThemedActivityIndicator />
        </CenteredAbsolute>
      )}
      {setCaption && (
        <Caption
          caption={item.caption ?? ''}
          onChange={(text) => setCaption(item.key, item.isLocal ?? false, text)}
        />
      )}
    </EditableImage>
  );
}

function tellFailure({ uri, isLocal, meta, size }: PreviewItem): void {
  Analytics.logEvent(Prefixes.MEDIA_GALLERY)
    .compose_failed_load()
    .sendWithParameters({
      // The query of a signed address would let others in.
      uri: uri.replace(/[?#].*/, ''),
      isLocal,
      metaWidth: meta.width,
      metaHeight: meta.height,
      size,
    });
}
