import { I18n } from '@/localization';
import type { Bike, GalleryItem } from '@/model/records';
import { TabFlatList } from '@/shared/components/tabLists';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';
import { SwipeBikeRow } from './SwipeBikeRow';

interface PhotosListProps {
  bike: Bike;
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
      <Body align="center" style={{ margin: spacing(4) }}>
        {I18n.t(`client.profileV2.emptyStates.${isMine ? 'bikePhotosOwnedByMe' : 'bikeByAnother'}`)}
      </Body>
    }
  />
);
