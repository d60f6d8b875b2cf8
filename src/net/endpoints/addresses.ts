import { ignoreError } from '#/platform/ignoreError';
import { shop, shopList } from './endpoint';

export const getAddress = shopList('GET /c/receivers');
export const newAddress = shop('POST /c/receivers');
export const updateAddress = shop('PUT /c/receivers/:id');
const removeAddress = shop('DELETE /c/receivers/:id');
/** Completes also when the address could not be deleted; the client has told the user. */
export const deleteAddress = (request: Parameters<typeof removeAddress>[0]) =>
  removeAddress(request).catch(ignoreError);
export const getRegions = shop('GET /c/regions/all');
