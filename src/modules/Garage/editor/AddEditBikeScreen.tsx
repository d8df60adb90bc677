/*
 * Connects the bike route to the shared product editor, with `BikeSelector` as its fields and
 * captions for the photos. After a save it goes to the bike's own screen with the id that the
 * editor reports, which for a new bike didn't exist in the route.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { BikeSelector } from '../BikeSelector';
import { AddEditProduct } from './AddEditProduct';

/** The form of a bike. */
export function AddEditBikeScreen({
  navigation,
  route,
}: NativeStackScreenProps<SignedInParams, 'AddEditBike'>) {
  // A null `productId` becomes undefined below, which the editor takes as a new bike.
  const { profileId, productId, initialMediaIndex } = route.params;
  return (
    <AddEditProduct
      profileId={profileId}
      productId={productId ?? undefined}
      productType={DomainObjects.Bike}
      title={I18n.t('client.profileV2.screenTitles.bike')}
      enableCaptions
      initialMediaIndex={initialMediaIndex}
      onDone={(clientId) =>
        navigation.popTo(SignedInRoutes.BikeV2, { profileId, productId: clientId, origin: 'add/edit' })
      }
    >
      {({ product, setProduct, onValidate }) => (
        <BikeSelector bike={product} setBike={setProduct} onValidate={onValidate} />
      )}
    </AddEditProduct>
  );
}
