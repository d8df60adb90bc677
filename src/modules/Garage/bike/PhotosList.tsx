/*
 * Lists a bike's photos as swipeable rows, or a text if there are none. `isMine` chooses that text
 * and is passed to each row, together with `bike` and `profileId`, which travel in `row`.
 */
import { I18n } from '@/localization';
import type { Bike, GalleryItem } from '@/model/records';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { TabFlatList } from '@/shared/components/tabLists';
import { SwipeBikeRow } from './SwipeBikeRow';

interface PhotosListProps {
  bike: Bike;
  /**
   * Their keys identify the rows, so they have to be unique within the list.
   */
  photos: readonly GalleryItem[];
  profileId: string;
  isMine: boolean;
}

/** All photos of a bike. */
export const PhotosList = ({ photos, isMine, ...row }: PhotosListProps) => (
  <TabFlatList
    data={photos}
    keyExtractor={({ key }) => key}
    initialNumToRender={3}
    windowSize={5}
    renderItem={({ item }) => <SwipeBikeRow photo={item} isMine={isMine} {...row} />}
    ListEmptyComponent={
      <EmptyList
        text={I18n.t(`client.profileV2.emptyStates.${isMine ? 'bikePhotosOwnedByMe' : 'bikeByAnother'}`)}
      />
    }
  />
);
