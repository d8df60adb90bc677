/** Browsers have no such id. */
export const getAdvertisingId: typeof import('./advertisingId').getAdvertisingId = async () => null;
