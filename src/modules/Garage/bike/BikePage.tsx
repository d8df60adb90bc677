/*
 * Gathers everything the bike's tabs need in one place and passes it down. The photos come from
 * the bike record itself, while upgrades and accessories are two separately loaded lists of
 * modifications that have the bike as their parent. Counts derived from all three go to the tab
 * bar, and the lists themselves go to the pages. The page also places the bike's menu button in
 * the navigation header for as long as it is mounted.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { Bike, ModType } from '@/model/records';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { TabFlatList } from '@/shared/components/tabLists';
import { getFeaturedGalleryItem } from '@/shared/media/galleryItems';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { GearList } from '../lists/GearList';
import { type LoadedList, useLoadedList } from '../lists/useLoadedList';
import { countPhotos, getVisiblePhotos } from '../photos';
import { BikeContext } from './BikeContext';
import { BikeHeader } from './BikeHeader';
import { BikeTabBar } from './BikeTabBar';
import { PhotosList } from './PhotosList';

/**
 * These keys also select the translated titles, the counts and the lists, so a new tab needs an
 * entry in each of them.
 */
const tabs = ['photos', 'upgrades', 'accessories'] as const;

interface BikePageProps {
  bike: Bike;
  profileId: string;
}

/** The bike's featured photo and name, above tabs with its photos and modifications. */
export function BikePage({ bike, profileId }: BikePageProps) {
  const { clientId: productId } = bike;
  const navigation = useNavigation();
  const isMine = useIsMyProfile(profileId);
  const [index, setIndex] = useState(0);
  // Header, count and photo tab all use this one selection, so they agree on which photos the
  // viewer may see.
  const photos = getVisiblePhotos(bike, isMine);
  const modSection = (modType: ModType) =>
    ({ profileId, productType: DomainObjects.Mod, parentId: productId, modType }) as const;
  const sections = { upgrades: modSection('upgrade'), accessories: modSection('accessory') };
  // Both lists load at once, since the tabs show their counts.
  const lists = {
    upgrades: useLoadedList(sections.upgrades),
    accessories: useLoadedList(sections.accessories),
  };
  // A list with 3 products counts 3 even while it is loading or after an error. An empty list
  // counts 0 only once it has loaded without an error, so the bar does not claim "none" too early.
  const counts = {
    photos: countPhotos(photos),
    upgrades: countOf(lists.upgrades),
    accessories: countOf(lists.accessories),
  };

  // A layout effect sets the button before the screen is painted, so the header does not appear
  // without it first. The cleanup removes the button on unmount and before other ids replace
  // these.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <BikeContext profileId={profileId} productId={productId} />,
    });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, profileId, productId]);

  return (
    <SwipingTabs
      tabs={tabs.map((key) => ({ key, title: I18n.t(`client.profileV2.bikes.tabs.${key}`) }))}
      index={index}
      onIndexChange={setIndex}
      // A horizontal swipe opens a row's actions.
      isSwipeable={false}
      header={<BikeHeader bike={bike} photo={getFeaturedGalleryItem(photos)} />}
      renderTabBar={(bar) => <BikeTabBar {...bar} counts={counts} />}
      renderPage={(key) =>
        key === 'photos' ? (
          <PhotosList bike={bike} photos={photos} profileId={profileId} isMine={isMine} />
        ) : (
          <GearList
            section={sections[key]}
            products={lists[key]}
            addText={I18n.t(`client.profileV2.instructions.${sections[key].modType}`)}
            ListComponent={TabFlatList}
          />
        )
      }
    />
  );
}

/** Returns `undefined` until the count is known. */
const countOf = ({ list, isLoading, error }: LoadedList<DomainObjects.Mod>) =>
  list.length || (isLoading || error ? undefined : 0);
