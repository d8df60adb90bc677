/*
 * Connects the gear route to the shared product editor, with `ProductFields` as its fields. It
 * passes no `onDone`, so the editor just closes after a save.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { AddEditProduct } from './AddEditProduct';
import { ProductFields } from './ProductFields';

/** The form of gear, owned or wished for. */
export function AddEditGearScreen({ route }: NativeStackScreenProps<SignedInParams, 'AddEditGear'>) {
  const { profileId, productId, location } = route.params;
  // Affects the title alone. A route without a location gets the title for owned gear.
  const kind = location === GarageLocations.WISHLIST ? 'wishlist' : 'gear';
  return (
    <AddEditProduct
      profileId={profileId}
      productId={productId ?? undefined}
      productType={DomainObjects.Gear}
      location={location}
      title={I18n.t(`client.profileV2.screenTitles.${kind}`)}
    >
      {(form) => <ProductFields {...form} />}
    </AddEditProduct>
  );
}
