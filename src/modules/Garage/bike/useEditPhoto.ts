import { useNavigation } from '@react-navigation/native';
import type { Bike, GalleryItem } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { filterSuccessfulRemote } from '@/shared/media/galleryItems';

/** Returns a function that opens the bike's editor at one of its photos. */
export function useEditPhoto(profileId: string, { clientId: productId, mediaGallery }: Bike) {
  const navigation = useNavigation();
  return (photo: GalleryItem) => {
    // The editor shows only the photos that are processed, sorted.
    const initialMediaIndex = (mediaGallery?.media ?? [])
      .filter(filterSuccessfulRemote)
      .filter(({ sort }) => sort < photo.sort).length;
    navigation.navigate(SignedInRoutes.AddEditBike, {
      profileId,
      productId,
      initialMediaIndex,
      isAdd: false,
    });
  };
}
