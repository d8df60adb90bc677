import { memo, useState } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import type { Bike, GalleryItem } from '@/model/records';
import { TabFlatList } from '@/shared/components/tabLists';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { AddButton } from '../AddButton';
import { OpenPhoto } from '../OpenPhoto';
import { BikePhoto } from './BikePhoto';
import { PhotoMenuButton } from './PhotoMenuButton';
import { useEditBike } from './useEditBike';

interface PhotosListProps {
  bike: Bike;
  photos: readonly GalleryItem[];
  profileId: string;
  isMine: boolean;
}

/** All photos of a bike. A press opens a photo, and the owner has a menu on each. */
export function PhotosList({ bike, photos, profileId, isMine }: PhotosListProps) {
  const { POST_MAX_MEDIA_ITEMS } = useConfig();
  const edit = useEditBike(profileId, bike);
  const [openPhoto, setOpenPhoto] = useState<GalleryItem>();
  return (
    <>
      <TabFlatList
        data={toRows(photos)}
        keyExtractor={(row) => row[0]?.key ?? ''}
        initialNumToRender={4}
        windowSize={5}
        renderItem={({ item }) => (
          <PhotoRow photos={item} bike={bike} profileId={profileId} isMine={isMine} onOpen={setOpenPhoto} />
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
      {openPhoto && <OpenPhoto photo={openPhoto} photos={photos} onPhotoChange={setOpenPhoto} />}
    </>
  );
}

/** The photos of each row: two beside each other, then a large one. */
function toRows(photos: readonly GalleryItem[]): readonly (readonly GalleryItem[])[] {
  const rows: GalleryItem[][] = [];
  let start = 0;
  while (start < photos.length) {
    const count = rows.length % 2 === 0 ? 2 : 1;
    rows.push(photos.slice(start, start + count));
    start += count;
  }
  return rows;
}

interface PhotoRowProps extends PhotosListProps {
  onOpen: (photo: GalleryItem) => void;
}

/** Memoised because the list renders all its rows again whenever it adds one. */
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
