import { useNavigation } from '@react-navigation/native';
import type { Bike, GalleryItem } from '@/model/records';
import { filterSuccessfulRemote } from '@/shared/media/galleryItems';

/** Gives what opens a bike's editor at one of its photos, or after the last one. */
export function useEditBike(profileId: string, { clientId: productId, mediaGallery }: Bike) {
  const navigation = useNavigation();
  return (photo?: GalleryItem) => {
    // It has only the photos that are ready, in their order.
    const initialMediaIndex = (mediaGallery?.media ?? [])
      .filter(filterSuccessfulRemote)
      .filter(({ sort }) => !photo || sort < photo.sort).length;
    navigation.navigate('AddEditBike', { profileId, productId, initialMediaIndex, isAdd: false });
  };
}
