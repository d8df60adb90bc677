/*
 * Connects the route of a mod to the shared product editor, limited to one photo. It passes no
 * `onDone`, so the editor just closes after a save.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { AddEditProduct } from './AddEditProduct';
import { ProductFields } from './ProductFields';

/** The form of an upgrade or an accessory. */
export function AddEditModScreen({ route }: NativeStackScreenProps<SignedInParams, 'AddEditMod'>) {
  // `modType` goes to the editor and also picks the title; without it the title is the one for
  // `mod`.
  const { profileId, productId, parentId, modType } = route.params;
  return (
    <AddEditProduct
      profileId={profileId}
      productId={productId ?? undefined}
      productType={DomainObjects.Mod}
      parentId={parentId}
      modType={modType}
      title={I18n.t(`client.profileV2.screenTitles.${modType ?? 'mod'}`)}
      maxImages={1}
    >
      {(form) => <ProductFields {...form} />}
    </AddEditProduct>
  );
}
