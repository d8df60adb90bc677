/*
 * Provides the inventory and the wishlist as two screens over one shared page. Each screen takes
 * the profile from its route and sets the location and the button text. The page turns these into
 * a section, loads its products and hands both to GearList.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { DomainObjects, GarageLocations } from '@/model/entities';
import { ThemedFlatList } from '@/shared/components/ThemedFlatList';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { GearList } from './GearList';
import { useLoadedList } from './useLoadedList';

/** A rider's gear. */
export const GearListScreen = ({ route }: NativeStackScreenProps<SignedInParams, 'GearList'>) => (
  <GearPage
    profileId={route.params.profileId}
    location={GarageLocations.INVENTORY}
    addText={I18n.t('client.profileV2.instructions.gear')}
  />
);

/** A rider's wishlist. */
export const WishlistListScreen = ({ route }: NativeStackScreenProps<SignedInParams, 'WishlistList'>) => (
  <GearPage
    profileId={route.params.profileId}
    location={GarageLocations.WISHLIST}
    addText={I18n.t('client.profileV2.instructions.wishlist')}
  />
);

interface GearPageProps {
  profileId: string;
  location: GarageLocations;
  addText: string;
}

function GearPage({ profileId, location, addText }: GearPageProps) {
  // The same section must go to the loader and to GearList, or rows would be logged and deleted
  // under another one. `as const` keeps productType at Gear instead of widening it.
  const section = { profileId, location, productType: DomainObjects.Gear } as const;
  const products = useLoadedList(section);
  return (
    <GearList
      section={section}
      products={products}
      addText={addText}
      ListComponent={ThemedFlatList}
      canRefresh
    />
  );
}
