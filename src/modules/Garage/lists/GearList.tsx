/*
 * Shows the products of one garage section as rows, with ways to add, edit and delete them. The
 * section says whose products these are and of which type, and feeds the log, the editor and the
 * deletion. The loaded list brings the rows, the loading state, the error and the reload. Editing
 * and adding are offered only when the profile is the rider's own.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect } from 'react';
import type { FlatListProps } from 'react-native';
import { logProfileCrudEvent } from '@/core/analytics';
import { I18n } from '@/localization';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { Gear, Mod } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin, ThemedRefreshControl } from '@/shared/components/spinners';
import { contentStyle } from '@/shared/lists/listStates';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { AddProductButton } from '../AddProductButton';
import type { GarageSection } from '../data/garageSection';
import { useDeleteProduct } from '../data/useDeleteProduct';
import { ProductRow } from './ProductRow';
import type { LoadedList } from './useLoadedList';

type Accessories = DomainObjects.Gear | DomainObjects.Mod;

interface GearListProps {
  section: GarageSection<Accessories>;
  products: LoadedList<Accessories>;
  /** The label of the button that adds a product. */
  addText: string;
  ListComponent: ComponentType<FlatListProps<Gear | Mod>>;
  canRefresh?: boolean;
}

/** A list of gear, wishes or modifications. Its owner can add products, and swipes a row to change or delete it. */
export function GearList({ section, products, addText, ListComponent, canRefresh = false }: GearListProps) {
  const { profileId, productType, location = null, parentId = null, modType = null } = section;
  const { list, isLoading, error, reload } = products;
  const navigation = useNavigation();
  const isMine = useIsMyProfile(profileId);
  const deleteProduct = useDeleteProduct();

  // Depends on single fields because GearPage builds a new section object on each render: with the
  // section itself here, every render would log another view. A null location is logged as the
  // inventory.
  useEffect(() => {
    logProfileCrudEvent(productType, 'viewList', {
      location: location ?? GarageLocations.INVENTORY,
      profileId,
    });
  }, [productType, location, profileId]);

  // The spread puts either a row's productId or isAdd into the route's parameters, next to the
  // fields that the editor of this product type gets.
  const openEditor = (product: { productId: string } | { isAdd: true }) =>
    productType === DomainObjects.Mod
      ? navigation.navigate(SignedInRoutes.AddEditMod, { profileId, parentId, modType, ...product })
      : navigation.navigate(SignedInRoutes.AddEditGear, { profileId, location, ...product });

  const edit = (productId: string) => openEditor({ productId });
  const remove = (productId: string) => deleteProduct(section, productId);

  // Loading is checked before the error, so that a retry after a failure shows the spinner.
  function renderEmpty() {
    if (isLoading) return <ActivityIndicatorWithMargin />;
    if (error)
      return (
        <ResponseError domain={I18n.t('client.profileV2.headings.garage')} error={error} onReload={reload} />
      );
    return null;
  }

  // Only one spinner shows at a time: with 0 rows it is the one from renderEmpty, with 3 rows the
  // refresh control's. Visitors' rows get remove too, but ProductRow ignores it without onEdit.
  return (
    <ListComponent
      data={list}
      keyExtractor={({ clientId }) => clientId}
      renderItem={({ item }) => (
        <ProductRow product={item} onEdit={isMine ? edit : undefined} onDelete={remove} />
      )}
      ListEmptyComponent={renderEmpty()}
      ListFooterComponent={
        isMine ? <AddProductButton title={addText} onPress={() => openEditor({ isAdd: true })} /> : null
      }
      refreshControl={
        canRefresh ? (
          <ThemedRefreshControl refreshing={isLoading && list.length > 0} onRefresh={reload} />
        ) : undefined
      }
      contentContainerStyle={contentStyle(list.length > 0)}
    />
  );
}
