import { servicesOrigin } from '#/config/buildConfig';

/** Phones load nothing over plain http, except in a build for the sandbox, which speaks nothing else. */
export const toHttps = (address: string) =>
  servicesOrigin.startsWith('http:') ? address : address.replace(/^http:/i, 'https:');
