import { randomUUID } from 'node:crypto';
import { ActionTypes } from '../../src/model/commands';
import { DomainObjects, GarageLocations, UploadStatus, UploadTypes } from '../../src/model/entities';
import type { MediaGallery, Product, ProductBase, ProductOf, ProductType } from '../../src/model/records';
import { asList, asRecord, asText } from '../core/data';
import type { Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import type { Services } from '../core/services';
import { createUpload } from './images';
import { mediaKey, readGallery } from './storedGalleries';
import { productFor } from './visibleMedia';
import { checkCanSee } from './visibleRiders';

export const garage: Feature = {
  requests: {
    // The last segment is either a garage location, for all of its products, or a product's id.
    'GET api/v2/garages/:profileId/:productType/:place': ({ rider, param, query, services }) => {
      const [profileId, productType, place] = [param('profileId'), param('productType'), param('place')];
      checkCanSee(services, rider, profileId);
      const products = services.tables.products
        .filter(({ type, turs }) => type === productType && turs.owner === profileId)
        .filter(({ turs }) => !query.has('turs.parent') || turs.parent === query.get('turs.parent'))
        .map((stored) => productFor(rider, stored, services.now()));
      if (isLocation(place)) {
        const modType = query.get('type');
        return products.filter(
          (product) =>
            product.location === place && (!modType || ('type' in product && product.type === modType)),
        );
      }
      const product = products.find(({ clientId }) => clientId === place);
      if (!product) throw productNotFound(productType);
      return product;
    },

    // The bike of the first-run setup has at most one photo. The response contains its upload URL.
    'PUT api/v1/profiles/bikes/:clientId': ({ rider, param, body, services }) => {
      const clientId = param('clientId');
      const bike = asRecord(body);
      const [image] = asList(bike.images).map(asRecord);
      const save = (media: readonly Data[]) =>
        saveProduct(services, rider, { type: DomainObjects.Bike, clientId, data: bike, media });
      if (!image) return save([]);
      const key = mediaKey(DomainObjects.Bike, clientId, asText(image.clientId) || randomUUID());
      save([{ key, type: UploadTypes.image, featured: true, createdAt: services.now() }]);
      const { url } = createUpload(services, { key, contentType: asText(image.contentType) });
      return { uploadUrls: [{ url }] };
    },

    'DELETE api/v1/profiles/bikes/:clientId': ({ rider, param, services }) =>
      services.state.transaction(() => removeProduct(services, rider, param('clientId'))),
  },
  commands: {
    // A command without a payload deletes the product.
    [ActionTypes.GARAGE_PRODUCT_UPDATE]: (data, { rider, services }) => {
      const { clientId, productType, location, turs, payload } = data;
      if (payload === null) return removeProduct(services, rider, asText(clientId));
      saveProduct(services, rider, {
        type: asProductType(productType),
        clientId: asText(clientId),
        data: { ...asRecord(payload), location },
        parent: asText(asRecord(turs).parent),
      });
    },
  },
};

/** A text without which there is no product. */
function asRequired(value: unknown): string {
  if (asText(value).trim() === '') throw incomplete();
  return asLimitedText(value);
}

const incomplete = () => new Refusal(422, 'incomplete_product');

const asModType = (value: unknown) => (['upgrade', 'accessory'] as const).find((type) => type === value);

/** The fields of all products, and those that bikes had before they had galleries. */
type OtherFields = keyof ProductBase | 'legacy' | 'images' | 'deviceUri' | 'downloadUrls' | 'bikePicUrl';

/** The fields that riders fill in for each kind of product, with the function that reads each. */
const fields: {
  readonly [Type in ProductType]: {
    readonly [Field in Exclude<keyof ProductOf[Type], OtherFields>]-?: (
      value: unknown,
    ) => ProductOf[Type][Field];
  };
} = {
  [DomainObjects.Bike]: {
    make: asRequired,
    model: asRequired,
    year: asLimitedText,
    nickname: asLimitedText,
    description: asLimitedText,
  },
  [DomainObjects.Mod]: {
    name: asRequired,
    description: asRequired,
    type: (value) => asModType(value) ?? 'upgrade',
    modType: asModType,
  },
  [DomainObjects.Gear]: { name: asRequired, description: asRequired },
};

interface Draft {
  readonly type: ProductType;
  readonly clientId: string;
  readonly data: Data;
  /** The bike to which a modification belongs. */
  readonly parent?: string;
  /** Replaces all photos. */
  readonly media?: readonly unknown[];
}

function saveProduct(
  { tables: { products, deletedProducts }, now }: Services,
  rider: string,
  { type, clientId, data, parent = '', media }: Draft,
): void {
  const before = products.get(clientId);
  if (before && before.turs.owner !== rider) throw new Refusal(403, 'not_yours');
  const isMod = type === DomainObjects.Mod;
  if (deletedProducts.has(clientId)) throw productNotFound(type);
  if (isMod && products.get(parent)?.turs.owner !== rider) throw productNotFound(DomainObjects.Bike);
  if (!clientId) throw incomplete();

  const gallery = before && productFor(rider, before, now()).mediaGallery;
  const form = Object.entries(fields[type]).map(([name, read]) => [name, read(data[name])]);
  const product = {
    ...Object.fromEntries(form),
    clientId,
    location: isLocation(data.location) ? data.location : GarageLocations.INVENTORY,
    createdAt: before?.product.createdAt ?? now(),
    mediaGallery: readGallery({ media: media ?? photosOf(data, gallery) }, type, clientId, gallery),
  } as Product;
  const turs = isMod
    ? { parent, whichParent: DomainObjects.Bike as const }
    : { parent: rider, whichParent: DomainObjects.Profile as const };
  products.put(clientId, {
    type,
    product,
    turs: { ...turs, owner: rider, whichOwner: DomainObjects.Profile },
  });
}

/**
 * The photos to keep when a product is saved. The form only shows photos that have arrived: those still being
 * uploaded are kept, failed ones are dropped. Files that exist only on the phone are ignored.
 */
function photosOf(product: Data, { media }: MediaGallery = { media: [] }): readonly unknown[] {
  const { pending, failed } = UploadStatus;
  const remaining = asList(asRecord(product.mediaGallery).media)
    .map(asRecord)
    .filter((item) => media.some(({ key, uploadStatus }) => key === item.key && uploadStatus !== failed));
  const hasCover = remaining.some(({ featured }) => featured === true);
  const uploading = media.filter(
    ({ key, uploadStatus }) => uploadStatus === pending && !remaining.some((item) => item.key === key),
  );
  return [...remaining, ...uploading.map((item) => ({ ...item, featured: item.featured && !hasCover }))];
}

/** Deletes a product; a bike together with its modifications. */
function removeProduct({ tables }: Services, rider: string, clientId: string): void {
  const { products, deletedProducts } = tables;
  if ((products.get(clientId)?.turs.owner ?? rider) !== rider) throw new Refusal(403, 'not_yours');
  for (const { product, turs } of products.values()) {
    if (turs.owner !== rider || (product.clientId !== clientId && turs.parent !== clientId)) continue;
    products.delete(product.clientId);
    deletedProducts.put(product.clientId, { owner: rider });
  }
}

export const productNotFound = (type: string) =>
  new Refusal(404, 'product_not_found', ({ refusals }) =>
    type === DomainObjects.Bike ? refusals.bikeGone : refusals.productGone,
  );

const isLocation = (value: unknown): value is GarageLocations =>
  Object.values<unknown>(GarageLocations).includes(value);

export const isProductType = (value: unknown): value is ProductType =>
  typeof value === 'string' && Object.hasOwn(fields, value);

function asProductType(value: unknown): ProductType {
  if (!isProductType(value)) throw new Refusal(422, 'unknown_product_type');
  return value;
}
