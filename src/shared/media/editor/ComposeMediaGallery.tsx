import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { UploadTypes } from '@/model/entities';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { hasMouse } from '@/platform/pointer';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { useWindowBreadth } from '@/shared/utilities/window';
import { Feature } from '../Feature';
import { ImagePicker } from '../ImagePicker';
import { toLocalMedia } from '../localMedia';
import { Caption } from './Caption';
import { EditableImage } from './EditableImage';
import { AddMedia, CenteredAbsolute, GalleryToggle, MEDIA_INSET, OnDisc, PickerWrap } from './editorParts';
import type { GalleryEditing } from './mediaEditing';
import type { PreviewItem } from './previewItems';

interface Props extends GalleryEditing {
  items: readonly PreviewItem[];
  maxItems: number;
}

/** The editor of a gallery: its pictures side by side, followed by the tile that adds more. */
export function ComposeMediaGallery({ items, maxItems, height, initialIndex = 0, ...editing }: Props) {
  // Narrow enough to show the edge of the next picture.
  const width = Math.round(useWindowBreadth() * 0.64);
  const size = { width, height: height ?? width };
  const list = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  const { setMediaLoading: onLoadingChange, addMedia } = editing;

  const reportReady = useEffectEvent(() => onLoadingChange(false));
  // The gallery itself is ready at once: each picture has its own spinner.
  useEffect(() => reportReady(), []);

  const addTile = items.length < maxItems && (
    // A new key at each change: browsers would scroll along with the tile, past the pictures that were just added.
    <PickerWrap
      key={`add ${items.length}`}
      style={items.length > 0 && { width: ADD_WIDTH, marginHorizontal: 0, flexGrow: 0 }}
    >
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
    <ScrollView
      ref={list}
      {...horizontalScroll}
      // Without this, the first tap after typing a caption would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={hasMouse()}
      contentContainerStyle={styles.list}
      onLayout={() => {
        // Phones also call this when only the text above has grown.
        if (hasScrolled.current) return;
        hasScrolled.current = true;
        list.current?.scrollTo({ x: initialIndex * (width + GAP), animated: false });
      }}
    >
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
    </ScrollView>
  );
}

const GAP = spacing(1);
const ADD_WIDTH = 112;
const styles = StyleSheet.create({ list: { gap: GAP, paddingHorizontal: MEDIA_INSET } });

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
            <OnDisc>
              <Feature name={name} featured={item.featured ?? false} setFeatured={() => setFeatured(item)} />
            </OnDisc>
          )}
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
