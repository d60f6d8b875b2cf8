import { shop, shopList } from './endpoint';

export const getAddress = shopList('GET /c/receivers');
export const newAddress = shop('POST /c/receivers');
export const updateAddress = shop('PUT /c/receivers/:id');
export const deleteAddress = shop('DELETE /c/receivers/:id');
export const getRegions = shop('GET /c/regions/all');
