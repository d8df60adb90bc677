import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { Bike, ModType } from '@/model/records';
import { SwipingTabs, TabFlatList } from '@/shared/components/SwipingTabs';
import { getFeaturedGalleryItem } from '@/shared/media/galleryItems';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { GearList } from '../lists/GearList';
import { type LoadedList, useLoadedList } from '../lists/useLoadedList';
import { countPhotos, photosFor } from '../photos';
import { BikeHeader } from './BikeHeader';
import { BikeMenuButton } from './BikeMenuButton';
import { BikeTabBar } from './BikeTabBar';
import { PhotosList } from './PhotosList';

const tabs = ['photos', 'upgrades', 'accessories'] as const;

interface BikePageProps {
  bike: Bike;
  profileId: string;
}

/** The bike's best photo with its name, and below it all there is to see of it. */
export function BikePage({ bike, profileId }: BikePageProps) {
  const { clientId: productId } = bike;
  const navigation = useNavigation();
  const isMine = useIsMyProfile(profileId);
  const [index, setIndex] = useState(0);
  const photos = photosFor(bike, isMine);
  const mods = (modType: ModType) =>
    ({ profileId, productType: DomainObjects.Mod, parentId: productId, modType }) as const;
  const places = { upgrades: mods('upgrade'), accessories: mods('accessory') };
  // Both at once, since the tabs tell how many there are.
  const lists = {
    upgrades: useLoadedList(places.upgrades),
    accessories: useLoadedList(places.accessories),
  };
  const counts = {
    photos: countPhotos(photos),
    upgrades: countOf(lists.upgrades),
    accessories: countOf(lists.accessories),
  };

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <BikeMenuButton profileId={profileId} productId={productId} />,
    });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, profileId, productId]);

  return (
    <SwipingTabs
      tabs={tabs.map((key) => ({ key, title: I18n.t(`client.profileV2.bikes.tabs.${key}`) }))}
      index={index}
      onIndexChange={setIndex}
      // Rows are pulled aside here.
      isSwipeable={false}
      header={<BikeHeader bike={bike} photo={getFeaturedGalleryItem(photos)} />}
      renderTabBar={(bar) => <BikeTabBar {...bar} counts={counts} />}
      renderPage={(key) =>
        key === 'photos' ? (
          <PhotosList bike={bike} photos={photos} profileId={profileId} isMine={isMine} />
        ) : (
          <GearList
            place={places[key]}
            products={lists[key]}
            addText={I18n.t(`client.profileV2.instructions.${places[key].modType}`)}
            ListComponent={TabFlatList}
          />
        )
      }
    />
  );
}

/** Nothing as long as it is not known. */
const countOf = ({ list, isLoading, error }: LoadedList<DomainObjects.Mod>) =>
  list.length || (isLoading || error ? undefined : 0);
