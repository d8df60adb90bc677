/*
 * Edits one garage product in a form backed by a draft, after loading the product if the store
 * lacks it. The fields and the gallery both change the same form state. On saving, the form goes
 * to `useProductSave` together with the product as it was on opening, and once that has succeeded
 * the picked photos go to `useProductPhotoUpload`. The screen therefore doesn't wait for the
 * uploads.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { tags } from '@/core/logger';
import type { ProductOf, ProductType } from '@/model/records';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { FormFields, FormPage, FormPictures } from '@/shared/forms/FormPage';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useProfileFormHeader } from '@/shared/navigation/useFormHeader';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { domainNamespace, type GarageSection } from '../data/garageSection';
import { useGarage } from '../data/useGarage';
import { useGarageLoader } from '../data/useGarageLoader';
import { galleryOf } from '../photos';
import { AddEditMedia } from './AddEditMedia';
import { mergeChanges } from './mergeChanges';
import { useProductPhotoUpload } from './useProductPhotoUpload';
import { type ProductForm, useProductSave } from './useProductSave';

interface FormProps<Kind> {
  product: Kind;
  /** Takes an updater: a function from the previous product to the next one. */
  setProduct: (change: (previous: Kind) => Kind) => void;
  /**
   * Save stays disabled until the fields have reported true.
   */
  onValidate: (isValid: boolean) => void;
}

interface Props<Type extends ProductType> extends GarageSection<Type> {
  /** Absent for a new product. */
  productId?: string;
  title: string;
  enableCaptions?: boolean;
  maxImages?: number;
  /** The index of the photo with which the editor opens. */
  initialMediaIndex?: number;
  /** Opens what follows when the product is saved. Without it the editor only closes. */
  onDone?: (clientId: string) => void;
  /** Renders the fields of this type of product. */
  children: (form: FormProps<ProductOf[Type]>) => ReactNode;
}

/** The editor for any product of a garage. */
export function AddEditProduct<Type extends ProductType>(props: Props<Type>) {
  const { productId, title } = props;
  // A successful fetch writes the product to the store. That makes `isStored` true and replaces
  // the loading view with the editor.
  const { isStored, fetch } = useGarage(props);
  if (!productId || isStored) return <Editor {...props} />;
  // The rider may open the editor before the product is loaded. Saving an empty form would erase the product's data.
  return <LoadingProduct productId={productId} title={title} fetch={fetch} />;
}

interface LoadingProductProps {
  productId: string;
  title: string;
  fetch: () => Promise<unknown>;
}

function LoadingProduct({ productId, title, fetch }: LoadingProductProps) {
  const { isLoading, error, reload } = useGarageLoader({ load: fetch, key: productId, productId });
  return (
    <ThemedBackground>
      {isLoading ? <CenteredSpinner /> : <ResponseError domain={title} error={error} onReload={reload} />}
    </ThemedBackground>
  );
}

function Editor<Type extends ProductType>({
  productId,
  title,
  enableCaptions,
  maxImages,
  initialMediaIndex,
  onDone,
  children,
  ...section
}: Props<Type>) {
  type Kind = ProductOf[Type];
  const navigation = useNavigation();
  const closeScreen = useCloseScreen();
  const { product } = useGarage({ ...section, productId });
  // Kept from the first render, so a later change of the store's copy doesn't move the basis
  // against which the form is saved.
  const [initial] = useState<ProductForm<Kind>>({ product, localMedia: [] });
  // The draft of an existing product is named after its id. New products share one draft per
  // section, so an unfinished one is found again although its id was never stored.
  const { form, change, isStillSaving, ...draft } = useFormDraft<ProductForm<Kind>, string>({
    name: productId ?? domainNamespace(section),
    isNew: !productId,
    initial,
    // The store's product may have changed since the draft was begun. The merge gets the draft's
    // basis, the draft itself and the present product; a new product has no stored version to
    // merge with.
    resume: ({ basis, form }) => ({
      product: productId ? mergeChanges(basis.product, form.product, initial.product) : form.product,
      localMedia: form.localMedia,
    }),
    onSaved(clientId) {
      // If the rider has moved on to another screen by now, `onDone` must not navigate away from
      // it.
      if (onDone && navigation.isFocused()) onDone(clientId);
      else closeScreen();
    },
  });
  const [isValid, setValid] = useState(false);
  const [isMediaLoading, setMediaLoading] = useState(false);
  const saveProduct = useProductSave(section);
  const sendPhotos = useProductPhotoUpload(section);
  const [save, isBusy] = useAsyncTask(
    async () => {
      // Must come first: if the save is rejected, the line that sends the photos is not reached.
      await draft.save(() => saveProduct(initial, form));
      // The upload continues in the background.
      void sendPhotos(form);
    },
    undefined,
    tags.garage,
  );
  // Covers a save started here as well as one that the draft reports as still running, so that
  // neither can be overlapped by another press.
  const isSaving = isBusy || isStillSaving;
  useLoadingToast(isSaving, Number.POSITIVE_INFINITY);

  useProfileFormHeader({
    title,
    isDisabled: !isValid || isMediaLoading || isSaving,
    onSave: save,
    onClose: draft.close,
  });

  return (
    <FormPage isSaving={isSaving}>
      <FormFields style={{ paddingTop: 0 }}>
        <FormPictures>
          <AddEditMedia
            mediaGallery={galleryOf(form.product)}
            localMedia={form.localMedia}
            onChange={(media, localMedia) =>
              change(({ product }) => ({
                product: { ...product, mediaGallery: { ...product.mediaGallery, media } },
                localMedia,
              }))
            }
            onLoading={setMediaLoading}
            enableCaptions={enableCaptions}
            maxImages={maxImages}
            initialIndex={initialMediaIndex}
          />
        </FormPictures>
        {children({
          product: form.product,
          setProduct: (next) => change((previous) => ({ product: next(previous.product) })),
          onValidate: setValid,
        })}
      </FormFields>
    </FormPage>
  );
}
