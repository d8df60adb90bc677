import { memo, useState } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import type { Bike, GalleryItem } from '@/model/records';
import { TabFlatList } from '@/shared/components/SwipingTabs';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { Lightbox } from '@/shared/media/Lightbox';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { WINDOW_BREADTH } from '@/shared/utilities/window';
import { AddButton } from '../AddButton';
import { BikePhoto } from './BikePhoto';
import { PhotoMenuButton } from './PhotoMenuButton';
import { toRows } from './photos';
import { useEditBike } from './useEditBike';

interface PhotosListProps {
  bike: Bike;
  photos: readonly GalleryItem[];
  profileId: string;
  isMine: boolean;
}

/** All photos of a bike. Each opens, and its owner has a menu on it. */
export function PhotosList({ bike, photos, profileId, isMine }: PhotosListProps) {
  const { POST_MAX_MEDIA_ITEMS } = useConfig();
  const edit = useEditBike(profileId, bike);
  const [open, setOpen] = useState<GalleryItem>();
  return (
    <>
      <TabFlatList
        data={toRows(photos)}
        keyExtractor={(row) => row[0]?.key ?? ''}
        initialNumToRender={4}
        windowSize={5}
        renderItem={({ item }) => (
          <PhotoRow photos={item} bike={bike} profileId={profileId} isMine={isMine} onOpen={setOpen} />
        )}
        ListFooterComponent={
          isMine && photos.length < POST_MAX_MEDIA_ITEMS ? (
            <AddButton title={I18n.t('client.onboarding.garage.addPhoto')} onPress={() => edit()} />
          ) : null
        }
        ListEmptyComponent={
          <Body align="center" style={{ margin: spacing(4) }}>
            {I18n.t(`client.profileV2.emptyStates.${isMine ? 'bikePhotosOwnedByMe' : 'bikeByAnother'}`)}
          </Body>
        }
      />
      {open && (
        <OpenPhoto photo={open} photos={photos.filter(({ resolvedAt }) => resolvedAt)} onTurn={setOpen} />
      )}
    </>
  );
}

interface OpenPhotoProps {
  photo: GalleryItem;
  /** Among which one can turn. */
  photos: readonly GalleryItem[];
  onTurn: (photo: GalleryItem | undefined) => void;
}

const OpenPhoto = ({ photo, photos, onTurn }: OpenPhotoProps) => (
  <Lightbox
    visible
    url={getGalleryItemImage(photo)}
    label={photo.caption}
    caption={photo.caption}
    imageWidth={WINDOW_BREADTH}
    imageHeight={WINDOW_BREADTH / 1.5}
    turning={{
      index: photos.findIndex(({ key }) => key === photo.key),
      last: photos.length - 1,
      onTurn: (index) => onTurn(photos[index]),
    }}
    toggleLightbox={() => onTurn(undefined)}
  />
);

interface PhotoRowProps extends PhotosListProps {
  onOpen: (photo: GalleryItem) => void;
}

/** The list asks for all its rows whenever it draws another one. */
const PhotoRow = memo(({ photos, bike, profileId, isMine, onOpen }: PhotoRowProps) => (
  <Row>
    {photos.map((photo) => (
      <BikePhoto key={photo.key} photo={photo} isLarge={photos.length === 1} onOpen={onOpen}>
        {isMine && <PhotoMenuButton photo={photo} bike={bike} profileId={profileId} />}
      </BikePhoto>
    ))}
  </Row>
));

const Row = styled(View)({ flexDirection: 'row', gap: spacing(0.5), marginBottom: spacing(0.5) });
